import type { ReactNode } from 'react';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { setBlocked } from '../../shared/people/blocking';
import { useRequest } from '../../shared/ask/useRequest';
import type { BlockedUser, HiddenUser } from '../../shared/state/member';
import { useStore } from '../../shared/state/store';
import { Main } from '../../shared/words/common';
import { Button } from '../../shared/ui/Button';
import { PageTabs } from '../../shared/ui/PageTabs';
import { Pager } from '../../shared/ui/Pager';
import { PersonRow } from '../../shared/people/PersonRow';
import { StateView } from '../../shared/ui/StateView';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { setHidden } from '../../content/options/requests';
import * as texts from './texts';

/** Whom the member has blocked, and whose contents they have hidden. */
export default function BlockedAccounts() {
  const words = useTexts(texts.BlockedAccounts);
  const [page, setPage] = useState(0);
  const blocked = useStore((state) => state.profileUpdate.usersBlocked);
  const hidden = useStore((state) => state.profileUpdate.usersHidden);

  return (
    <View style={styles.fill}>
      <PageTabs
        tabs={[{ title: words.blocked }, { title: words.hidden }]}
        page={page}
        onChange={setPage}
      />
      <Pager page={page} onChange={setPage}>
        <People lack={words.noUser2}>
          {blocked.map((user) => (
            <Blocked key={user.id_blocked} user={user} />
          ))}
        </People>
        <People lack={words.noUser3}>
          {hidden.map((user) => (
            <Hidden key={user.idUser} user={user} />
          ))}
        </People>
      </Pager>
    </View>
  );
}

function People({ lack, children }: { lack: string; children: ReactNode[] }) {
  const { noUser } = useTexts(texts.BlockedAccounts);
  return children.length ? (
    <ScrollView>{children}</ScrollView>
  ) : (
    <StateView icon="account-check" sticker="😎" title={noUser} text={lack} />
  );
}

function Blocked({ user }: { user: BlockedUser }) {
  const main = useTexts(Main);
  const { idElseUser: id, pseudoElseUser: pseudo, nameElseUser: name } = user;
  const picture = user.profileImgElseUser;
  const [letIn] = useRequest(() => setBlocked({ id, pseudo, name, profileImg: picture }, false));
  return (
    <PersonRow id={id} pseudo={pseudo} name={name} picture={picture}>
      {user.isBlocked ? (
        <Button
          small
          kind="second"
          label={main.unblock}
          accessibilityLabel={`${main.unblock} ${pseudo}`}
          onPress={() => void letIn()}
        />
      ) : (
        <Text color="quiet">{main.unblocked}</Text>
      )}
    </PersonRow>
  );
}

function Hidden({ user }: { user: HiddenUser }) {
  const words = useTexts(texts.BlockedAccounts);
  const { idUser, pseudoUser, nameUser, profileImg } = user;
  const [show] = useRequest(() => setHidden(user, false));
  return (
    <PersonRow id={idUser} pseudo={pseudoUser} name={nameUser} picture={profileImg}>
      <Button
        small
        kind="second"
        label={words.unmask}
        accessibilityLabel={`${words.unmask} ${pseudoUser}`}
        onPress={() => void show()}
      />
    </PersonRow>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

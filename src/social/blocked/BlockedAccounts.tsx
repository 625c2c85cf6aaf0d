import type { ReactNode } from 'react';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { setBlocked } from '../../shared/people/blocking';
import { Loaded } from '../../shared/ask/Loaded';
import { useLoaded } from '../../shared/ask/useLoaded';
import { useRequest } from '../../shared/ask/useRequest';
import { flag, id, list, record, text } from '../../shared/net/shapes';
import { askSettings } from '../../shared/people/ownSettings';
import type { BlockedUser, HiddenUser } from '../../shared/state/member';
import { dispatch, useStore } from '../../shared/state/store';
import { Main } from '../../shared/words/common';
import { Button } from '../../shared/ui/Button';
import { Calm } from '../../shared/ui/Calm';
import { column } from '../../shared/ui/column';
import { PageTabs } from '../../shared/ui/PageTabs';
import { Pager } from '../../shared/ui/Pager';
import { PersonRow } from '../../shared/people/PersonRow';
import { RowSkeleton } from '../../shared/ui/Skeleton';
import { StateView } from '../../shared/ui/StateView';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { setHidden } from '../../content/options/requests';
import * as texts from './texts';

const lists = askSettings(
  {
    usersBlocked: list(
      record({
        id_blocked: id,
        idElseUser: id,
        pseudoElseUser: text,
        nameElseUser: text,
        profileImgElseUser: text,
        isBlocked: flag,
        date: text,
      }),
    ),
    usersHidden: list(
      record({ idUser: id, pseudoUser: text, nameUser: text, profileImg: text, date: text }),
    ),
  },
  (settings) => settings,
);

/** Whom the member has blocked, and whose contents they have hidden. */
export default function BlockedAccounts() {
  const words = useTexts(texts.BlockedAccounts);
  const [page, setPage] = useState(0);
  const loaded = useLoaded({
    ...lists,
    onLoaded({ usersBlocked, usersHidden }) {
      dispatch({ type: 'SET_BLOCKED_USER', value: usersBlocked });
      dispatch({ type: 'SET_HIDDEN_USERS', value: usersHidden });
    },
  });
  const blocked = useStore((state) => state.profileUpdate.usersBlocked);
  const hidden = useStore((state) => state.profileUpdate.usersHidden);

  return (
    <View style={styles.fill}>
      <PageTabs
        tabs={[{ title: words.blocked }, { title: words.hidden }]}
        page={page}
        onChange={setPage}
      />
      <Loaded of={loaded} skeleton={<RowSkeleton />}>
        {() => (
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
        )}
      </Loaded>
    </View>
  );
}

function People({ lack, children }: { lack: string; children: ReactNode[] }) {
  const { noUser } = useTexts(texts.BlockedAccounts);
  return children.length ? (
    <ScrollView contentContainerStyle={column}>
      {children}
      <Calm after={children.length} />
    </ScrollView>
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

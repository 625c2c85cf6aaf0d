import type { ReactNode } from 'react';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { setBlocked } from '../../shared/people/blocking';
import { Loaded } from '../../shared/ask/Loaded';
import { useLoaded } from '../../shared/ask/useLoaded';
import { useRequest } from '../../shared/ask/useRequest';
import type { BarredPerson, Person } from '../../shared/people/barred';
import { allBarred, barred } from '../../shared/people/barred';
import { Main } from '../../shared/words/common';
import { Button } from '../../shared/ui/Button';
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

/** Whom the member has blocked, and whose contents they have hidden. */
export default function BlockedAccounts() {
  const words = useTexts(texts.BlockedAccounts);
  const [page, setPage] = useState(0);
  const loaded = useLoaded(allBarred);
  const { blocked, masked } = barred.useValue();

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
                <Blocked key={user.id} user={user} />
              ))}
            </People>
            <People lack={words.noUser3}>
              {masked.map((user) => (
                <Masked key={user.id} user={user} />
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
    <ScrollView contentContainerStyle={column}>{children}</ScrollView>
  ) : (
    <StateView icon="account-check" sticker="😎" title={noUser} text={lack} />
  );
}

function Blocked({ user }: { user: BarredPerson }) {
  const main = useTexts(Main);
  const { profileImg, isLetIn, ...named } = user;
  const [letIn] = useRequest(() => setBlocked(user, false));
  return (
    <PersonRow {...named} picture={profileImg}>
      {isLetIn ? (
        <Text color="quiet">{main.unblocked}</Text>
      ) : (
        <Button
          small
          kind="second"
          label={main.unblock}
          accessibilityLabel={`${main.unblock} ${user.pseudo}`}
          onPress={() => void letIn()}
        />
      )}
    </PersonRow>
  );
}

function Masked({ user }: { user: Person }) {
  const words = useTexts(texts.BlockedAccounts);
  const { profileImg, ...named } = user;
  const [show] = useRequest(() => setHidden(user, false));
  return (
    <PersonRow {...named} picture={profileImg}>
      <Button
        small
        kind="second"
        label={words.unmask}
        accessibilityLabel={`${words.unmask} ${user.pseudo}`}
        onPress={() => void show()}
      />
    </PersonRow>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

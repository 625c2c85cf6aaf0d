import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PagedList } from '../../shared/lists/PagedList';
import { isMe } from '../../shared/net/session';
import type { ScreenProps } from '../../shared/open/names';
import { pushScreen } from '../../shared/open/navigation';
import { UserRow } from '../../shared/people/UserRow';
import { useHeader } from '../../shared/stack/useHeader';
import type { DataUser } from '../../shared/state/records';
import { KeyboardSpace } from '../../shared/ui/KeyboardSpace';
import { SearchField } from '../../shared/ui/SearchField';
import { Sign } from '../../shared/ui/Sign';
import { useColors } from '../../shared/ui/theme';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import { Chosen } from './Chosen';
import { InviteBar, ShareBar } from './Bars';
import { ContentShare as Texts } from './texts';
import { usePeople } from './usePeople';

const most = 10;

export default function ContentShare({ route, navigation }: ScreenProps<'ContentShare'>) {
  const { params } = route;
  const texts = useTexts(Texts);
  const colors = useColors();
  const people = usePeople();
  const [chosen, setChosen] = useState<readonly DataUser[]>([]);
  const writes = 'typeContent' in params && params.typeContent === 'sendMessage';
  useHeader({ title: params.title });

  const leave = () => navigation.goBack();
  const isChosen = (user: DataUser) => chosen.some(({ id }) => id === user.id);

  function toggle(user: DataUser) {
    if (isMe(user.id)) return;
    if (isChosen(user)) setChosen(chosen.filter(({ id }) => id !== user.id));
    else if (chosen.length === most) showToast(texts.maxUsers);
    else setChosen([...chosen, user]);
  }

  function open({ id, profile_img, pseudo }: DataUser) {
    navigation.replace('MessagesContent', {
      idElseUser: id,
      profileImg: profile_img,
      pseudoElseUser: pseudo,
    });
  }

  return (
    <KeyboardSpace style={styles.fill}>
      <SearchField
        label={texts.searchUsers}
        value={people.text}
        onChangeText={people.search}
        busy={people.searching}
        style={styles.search}
      />
      <View style={styles.fill}>
        <PagedList
          list={people.list}
          empty={{
            icon: 'account-search-outline',
            // A newcomer hasn't written to anybody yet, and hasn't looked for anybody either.
            title: writes && !people.text.trim() ? texts.whom : texts.noUsers,
            text: texts.noUsersDesc,
          }}
        >
          {(user) => (
            <UserRow
              user={user}
              onPress={() => (writes ? open(user) : toggle(user))}
              onFace={writes ? null : () => pushScreen('Profile', { id: user.id })}
              right={
                !writes && (
                  <Sign
                    name={isChosen(user) ? 'check-circle' : 'circle-outline'}
                    style={[
                      styles.mark,
                      { color: isChosen(user) ? colors.mainColor : colors.placeholder },
                    ]}
                  />
                )
              }
            />
          )}
        </PagedList>
      </View>
      <Chosen users={chosen} onPress={toggle} />
      {'invitLive' in params && <InviteBar room={params} users={chosen} onDone={leave} />}
      {'idContent' in params && <ShareBar shared={params} users={chosen} onDone={leave} />}
    </KeyboardSpace>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  search: { marginTop: 10, marginHorizontal: 16, marginBottom: 6 },
  mark: { fontSize: 24, lineHeight: 24 },
});

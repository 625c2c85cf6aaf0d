import { StyleSheet, View } from 'react-native';
import type { Navigation } from '../shared/open/navigation';
import { useStore } from '../shared/state/store';
import { inRow } from '../shared/ui/inRow';
import { RoundButton } from '../shared/ui/RoundButton';
import { Text } from '../shared/ui/Text';
import { Touchable } from '../shared/ui/Touchable';
import { useTexts } from '../shared/words/texts';
import { SongDisc } from './actions/SongDisc';
import type { Profile } from './records';
import { useAccent } from './records';
import * as texts from './texts';

interface HeaderButtonsProps {
  profile: Profile;
  navigation: Navigation;
}

/** Beside the username: the staff's view, the song, and everything else about the member. */
export function HeaderButtons({ profile, navigation }: HeaderButtonsProps) {
  const { information } = useTexts(texts.Profile);
  const { color, fill, ink } = useAccent(profile);
  const isStaff = useStore((state) => state.profileUpdate.userStatus > 0);
  const { id, pseudo, music, isBanned } = profile;
  return (
    <View style={styles.row}>
      {isStaff && (
        <Touchable
          hitSlop={8}
          onPress={() => navigation.push('UserProfile', { id })}
          style={[styles.staff, { backgroundColor: fill }]}
        >
          <Text size="date" weight="bold" color="white">
            ADMIN
          </Text>
        </Touchable>
      )}
      {music && (
        <SongDisc
          key={music.id}
          user={profile}
          song={music}
          color={color}
          navigation={navigation}
        />
      )}
      <RoundButton
        icon="dots-horizontal"
        size={26}
        color={ink}
        label={`${information} ${pseudo}`}
        onPress={() => {
          if (!isBanned) navigation.push('ProfileInfos', { idUser: id, pseudoUser: pseudo });
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: inRow(2),
  staff: { marginHorizontal: 6, paddingHorizontal: 8, paddingVertical: 6, borderRadius: 7 },
});

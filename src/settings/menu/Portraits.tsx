import { StyleSheet, View } from 'react-native';
import { useNavigation } from '../../shared/open/navigation';
import { getMediaURL } from '../../shared/net/medias';
import { session } from '../../shared/net/session';
import { ownLook } from '../../shared/state/ownLook';
import { useStore } from '../../shared/state/store';
import { Avatar } from '../../shared/ui/Avatar';
import { Button } from '../../shared/ui/Button';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import type { MemberMark } from '../../shared/ui/memberMark';
import { closePictures, showPictures } from '../../shared/media/showPictures';
import { showToast } from '../../shared/ui/Toast';
import { Touchable } from '../../shared/ui/Touchable';
import { useTexts } from '../../shared/words/texts';
import { settings } from '../../platform/settings';
import { UserMenu } from '../texts';

/** The member's picture with all they wear, and up to two more. */
export function Portraits() {
  const texts = useTexts(UserMenu);
  const navigation = useNavigation();
  const me = useStore((state) => state.profileUpdate);
  const { profile_img, profile_img2, profile_img3 } = me.userInfos;
  const others = [profile_img2, profile_img3].filter((picture) => picture !== null);
  const isSuperAdmin = settings.superAdminUsers.includes(session.idUserSession);

  const show = (start: number) => () =>
    showPictures(
      [profile_img || 'default.png', ...others].map((file) => getMediaURL('users/avatars/', file)),
      {
        start,
        footer: () => (
          <Button
            kind="second"
            ground="loggedOut"
            icon="pencil-outline"
            label={texts.editProfileImg}
            onPress={() => {
              closePictures();
              navigation.navigate('ProfileEdit');
            }}
          />
        ),
      },
    );

  return (
    <View style={styles.row}>
      <Avatar
        user={ownLook(me)}
        id={session.idUserSession}
        size={82}
        markAction={(mark) => {
          const words = meanings[mark];
          return words ? () => showToast(texts[words]) : null;
        }}
        onPress={show(0)}
        onLongPress={isSuperAdmin ? () => navigation.push('UserBanChat') : undefined}
      />
      {others.length > 0 && (
        <View style={styles.others}>
          {others.map((picture, place) => (
            <Touchable
              key={picture}
              accessibilityLabel={`${texts.seePicture} ${place + 2}`}
              hitSlop={3}
              onPress={show(place + 1)}
            >
              <Face picture={picture} size={36} />
            </Touchable>
          ))}
        </View>
      )}
    </View>
  );
}

/** What a mark that comes by itself says of the member. */
const meanings: { [Mark in MemberMark]?: keyof (typeof UserMenu)['FR'] } = {
  vip: 'VIPMode',
  detective: 'detectiveMode',
  premiumBadge: 'premiumMode',
  'badgeUsers/year1': 'year1',
  'badgeUsers/year2': 'year2',
  'badgeUsers/year3': 'year3',
  'badgeUsers/year4': 'year4',
  'badgeUsers/year5': 'year5',
  'badgeUsers/newBadge': 'userNew',
};

const styles = StyleSheet.create({
  row: inRow(12),
  others: { gap: 8 },
});

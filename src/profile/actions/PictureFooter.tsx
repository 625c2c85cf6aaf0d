import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { navigationRef, pushScreen } from '../../shared/open/navigation';
import { isMe } from '../../shared/net/session';
import { changed, id, list, record } from '../../shared/net/shapes';
import { sendRequest } from '../../shared/ask/useRequest';
import { inTurn } from '../../shared/ask/inTurn';
import { useLoaded } from '../../shared/ask/useLoaded';
import { Button } from '../../shared/ui/Button';
import { closePictures } from '../../shared/media/showPictures';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Text } from '../../shared/ui/Text';
import { textShadow } from '../../shared/ui/textShadow';
import { Touchable } from '../../shared/ui/Touchable';
import { useTexts } from '../../shared/words/texts';
import type { Profile } from '../records';
import { Actions } from './texts';
import { VovButton } from './VovButton';

/** Who likes the first, the second and the third picture. */
const Likes = changed(
  record({
    userLikeProfilPicture1: list(id),
    userLikeProfilPicture2: list(id),
    userLikeProfilPicture3: list(id),
  }),
  (likes) => Object.values(likes),
);

interface PictureFooterProps {
  user: Profile;
  /** Of the picture in sight, 1 to 3. */
  number: number;
  /** A Vov was sent before on this visit. */
  hasVov: boolean;
  onVov: () => void;
}

/** Below a member's pictures: who likes them, and a Vov for the member. */
export function PictureFooter({ user, number, hasVov, onVov }: PictureFooterProps) {
  const texts = useTexts(Actions);
  const { width } = useWindowDimensions();
  const [isGreeted, setGreeted] = useState(hasVov);
  /** What the member has pressed here, by the number of the picture. */
  const [liked, setLiked] = useState<Record<number, boolean>>({});
  const isOwn = isMe(user.id);

  const likes = useLoaded({
    of: user.id,
    path: '/app/users/profileInfos.php',
    fields: { idUser: user.id, loadProfilePictureInfos: 1 },
    shape: Likes,
  });

  // Who has sent one, or may not, has nothing more to do here.
  if (!isOwn && (isGreeted || user.beenBlocked)) return null;

  const likers = likes.data?.[number - 1] ?? [];
  const others = likers.filter((liker) => !isMe(liker)).length;
  const isLiked = liked[number] ?? likers.length > others;
  const count = others + Number(isLiked);
  const hasPicture = number > 1 || user.profileImg !== 'default.png';

  function like() {
    const show = (so: boolean) => setLiked((now) => ({ ...now, [number]: so }));
    const request = inTurn(`like of picture ${number} of ${user.id}`, {
      path: '/app/users/userActions.php',
      fields: {
        action: 'setLikesProfilePictureUser',
        idElseUser: user.id,
        status: isLiked ? '0' : '1',
        photoNB: number,
      },
      unread: true,
      now: () => show(!isLiked),
      undo: () => show(isLiked),
    });
    sendRequest(request);
  }

  function showLikers() {
    closePictures();
    pushScreen('UserShowContent', {
      of: user.id,
      title: `Likes photo ${number}`,
      type: 'like_profile_pictures',
      photoNB: number,
    });
  }

  return (
    <View style={[styles.row, { width: width - 32 }]}>
      {isOwn ? (
        <Button
          color="rgba(255,255,255,.18)"
          label={texts.editProfilePicture}
          onPress={() => {
            closePictures();
            navigationRef.navigate('ProfileEdit');
          }}
        />
      ) : (
        <VovButton
          user={user}
          onAnswered={() => {
            setGreeted(true);
            onVov();
          }}
        />
      )}
      {hasPicture && (
        <View style={styles.likes}>
          <RoundButton
            icon={isLiked ? 'heart' : 'heart-outline'}
            label={texts.like}
            selected={isLiked}
            size={30}
            color={isLiked ? 'rgb(255,64,92)' : 'white'}
            onPress={like}
          />
          {count > 0 && (
            <Touchable
              accessibilityLabel={`${count} ${texts.likers}`}
              onPress={showLikers}
              style={styles.count}
            >
              <Text size="heading" style={styles.ink}>
                {count}
              </Text>
            </Touchable>
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  // With room for their count: where the heart was, a second tap would open the list.
  likes: { flexDirection: 'row', alignItems: 'center', minWidth: 88 },
  count: { minWidth: 44, minHeight: 44, justifyContent: 'center' },
  ink: { color: 'white', ...textShadow(0, 1, 3, 'rgba(0,0,0,.6)') },
});

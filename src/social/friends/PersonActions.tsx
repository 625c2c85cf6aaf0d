import { StyleSheet } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { useFollow } from '../../shared/people/useFollow';
import type { DataUser } from '../../shared/state/records';
import { Main } from '../../shared/words/common';
import { Button } from '../../shared/ui/Button';
import { Moving } from '../../shared/ui/Moving';
import { useTexts } from '../../shared/words/texts';
import * as texts from './texts';

/** What to do about the person on top of the cards; it gives way while they are pulled. */
export function PersonActions({ user, gives }: { user: DataUser; gives: boolean }) {
  const words = useTexts(texts.UserFriendsAdd);
  const main = useTexts(Main);
  const { id, pseudo, profile_img } = user;
  const [state, follow] = useFollow(user, 'swipe');
  const word = [main.follow, words.following, words.requested][state]!;

  return (
    <Moving over={150} style={[styles.row, gives && styles.lower]}>
      <Button
        half
        ground="loggedOut"
        kind={state ? 'second' : 'main'}
        icon={state ? 'check' : 'account-plus'}
        label={word}
        accessibilityLabel={`${word} ${pseudo}`}
        onPress={follow}
      />
      <Button
        half
        ground="loggedOut"
        kind="second"
        icon="chat"
        label={words.message}
        onPress={() =>
          pushScreen('MessagesContent', {
            idElseUser: id,
            profileImg: profile_img,
            pseudoElseUser: pseudo,
          })
        }
      />
    </Moving>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingTop: 16 },
  lower: { transform: [{ translateY: 10 }] },
});

/*
 * Tells suspended members why their profile is suspended, as one running text with two links in
 * it. The rules open through openLink at an address under the session's server, the contest screen
 * through navigation.
 */
import { StyleSheet } from 'react-native';
import { useNavigation } from '../../shared/open/navigation';
import { session } from '../../shared/net/session';
import { useStore } from '../../shared/state/store';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { openLink } from '../../platform/browser';
import * as texts from '../texts';

/** On the own profile of a suspended member. */
export function Suspension() {
  const words = useTexts(texts.Profile);
  const { danger, link } = useColors();
  const navigation = useNavigation();
  // The reason is read from the signed-in user's own data in the store, so the notice takes no
  // props and fits no other member's profile.
  const reason = useStore((state) => state.profileUpdate.userInfos.bannedReason);
  // The links are nested Text, so they wrap with the sentence. JSX drops line breaks between
  // elements, which is why the spaces are written out as {' '}.
  return (
    <Text center style={styles.notice}>
      {words.suspended}{' '}
      <Text
        role="link"
        weight="semi"
        color={link}
        onPress={() => void openLink(`${session.serverURL}/legal/termsOfUse.html`)}
      >
        {words.rules}
      </Text>{' '}
      {words.suspended2} <Text color={danger}>{reason}</Text>. {words.suspended3}{' '}
      <Text
        role="link"
        weight="semi"
        color={link}
        onPress={() => navigation.navigate('UserBanContest')}
      >
        {words.suspended4}
      </Text>
    </Text>
  );
}

const styles = StyleSheet.create({
  notice: { alignSelf: 'center', width: '85%', paddingVertical: 16 },
});

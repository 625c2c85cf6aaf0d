import { StyleSheet } from 'react-native';
import { openLink } from '../../platform/browser';
import { session } from '../../shared/net/session';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { Register } from './texts';

/** What joining means, and where it can be read. */
export function LegalLinks() {
  const texts = useTexts(Register);
  const link = (words: string, page: string) => (
    <Text
      size="date"
      role="link"
      weight="bold"
      style={styles.link}
      onPress={() => void openLink(`${session.serverURL}/legal/${page}.html`)}
    >
      {words}
    </Text>
  );
  return (
    <Text size="date" center style={styles.text}>
      {texts.terms1} {link(texts.termsOfUse, 'termsOfUse')} {texts.terms2}{' '}
      {link(texts.policy, 'policy')}
    </Text>
  );
}

const styles = StyleSheet.create({
  text: { color: 'rgba(255,255,255,.85)' },
  link: { color: 'white', textDecorationLine: 'underline' },
});

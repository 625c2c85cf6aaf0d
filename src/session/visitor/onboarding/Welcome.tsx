import { StyleSheet, View } from 'react-native';
import { session } from '../../../shared/net/session';
import { Main } from '../../../shared/words/common';
import { Button } from '../../../shared/ui/Button';
import { Picture } from '../../../shared/ui/pictures/Picture';
import { Text } from '../../../shared/ui/Text';
import { useTexts } from '../../../shared/words/texts';
import { UserNew } from '../texts';
import { Halo } from './Halo';

export function Welcome({ onNext }: { onNext: () => void }) {
  const words = useTexts(UserNew);
  const { letsGo } = useTexts(Main);
  return (
    <View style={styles.page}>
      <Halo scale={0.8}>
        <Picture name="logoNoBorder" size={110} color="white" />
      </Halo>
      <Text size="screen" center role="heading" style={styles.white}>
        {words.welcome} {session.pseudoUserSession} {words.onRozider}
      </Text>
      <Text size="message" center style={styles.white}>
        {words.welcomeDesc}
      </Text>
      <Button ground="loggedOut" label={letsGo} onPress={onNext} style={styles.go} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 32 },
  white: { color: 'white', maxWidth: 340 },
  go: { marginTop: 24 },
});

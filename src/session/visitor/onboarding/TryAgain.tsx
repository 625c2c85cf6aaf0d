import { StyleSheet, View } from 'react-native';
import { Main } from '../../../app/texts';
import { Button } from '../../../app/ui/Button';
import { Text } from '../../../app/ui/Text';
import { useTexts } from '../../../app/ui/texts';

/** The service couldn't be asked. */
export function TryAgain({ onPress }: { onPress: () => void }) {
  const { errorOccured, retry } = useTexts(Main);
  return (
    <View style={styles.view}>
      <Text size="message" center role="alert" style={styles.white}>
        {errorOccured}
      </Text>
      <Button ground="loggedOut" kind="second" icon="refresh" label={retry} onPress={onPress} />
    </View>
  );
}

const styles = StyleSheet.create({
  view: { alignItems: 'center', gap: 16, paddingVertical: 24 },
  white: { color: 'white' },
});

import { StyleSheet, View } from 'react-native';
import { Main } from '../words/common';
import { Button } from './Button';
import { Text } from './Text';
import { useTexts } from '../words/texts';

/** The service couldn't be asked, and the page is one of those for visitors. */
export function TryAgain({ onPress }: { onPress: () => void }) {
  const { errorOccured, retry } = useTexts(Main);
  return (
    <View style={styles.view}>
      <Text size="message" center role="alert" color="white">
        {errorOccured}
      </Text>
      <Button ground="loggedOut" kind="second" icon="refresh" label={retry} onPress={onPress} />
    </View>
  );
}

const styles = StyleSheet.create({
  view: { alignItems: 'center', gap: 16, paddingVertical: 24, paddingHorizontal: 32 },
});

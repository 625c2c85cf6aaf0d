import { StyleSheet, View } from 'react-native';
import { Spinner } from '../../shared/ui/Spinner';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { Party } from '../texts';

/** Over a party whose line is cut, until the service has told how it stands. */
export function Reconnecting() {
  const { reconnecting } = useTexts(Party);
  return (
    <View style={styles.veil}>
      <Text size="screen" role="status" center style={styles.white}>
        {reconnecting}
      </Text>
      <Spinner size={44} color="white" />
    </View>
  );
}

const styles = StyleSheet.create({
  veil: {
    ...(StyleSheet.absoluteFill as object),
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,.8)',
  },
  white: { color: 'white' },
});

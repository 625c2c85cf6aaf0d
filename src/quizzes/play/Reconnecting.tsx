import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '../../shared/ui/Spinner';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { Party } from '../texts';

/** Over a party, until the service has told how it stands. Mostly that takes no time. */
export function Reconnecting() {
  const { reconnecting } = useTexts(Party);
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    const wait = setTimeout(() => setLong(true), 1000);
    return () => clearTimeout(wait);
  }, []);
  if (!isLong) return null;
  return (
    <View style={styles.veil}>
      <View>
        <Text size="screen" role="status" center style={styles.white}>
          {reconnecting}
        </Text>
        <Spinner size={44} color="white" style={styles.spinner} />
      </View>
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
  spinner: { marginTop: 20 },
});

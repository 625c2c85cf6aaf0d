import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { push } from '../../platform/push';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { Touchable } from '../../shared/ui/Touchable';
import { Notifications } from '../texts';

/** Offers to turn push notifications on, for as long as the phone keeps them away. */
export function PushPermission() {
  const { notifDisabled } = useTexts(Notifications);
  const [isAllowed, setAllowed] = useState(true);
  useEffect(() => {
    void push.isAllowed().then(setAllowed);
    return push.watchAllowed(() => setAllowed(true));
  }, []);

  if (isAllowed) return null;
  return (
    <Touchable style={styles.row} onPress={() => void push.askAgain()}>
      <Text center style={styles.words}>
        {notifDisabled}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, justifyContent: 'center', paddingVertical: 8, paddingHorizontal: 24 },
  words: { color: 'rgb(214,110,0)' },
});

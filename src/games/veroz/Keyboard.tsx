import { StyleSheet, View } from 'react-native';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { green, grey, ink } from './Letter';
import type { Hint } from './rules';
import { erase, validate } from './rules';
import * as texts from './texts';

const rows = [[...'AZERTYUIOP'], [...'QSDFGHJKLM'], [...'WXCVBN', erase, validate]];

interface KeyboardProps {
  hintOf: (key: string) => Hint | null;
  height: number;
  onPress: (key: string) => void;
}

/** Each key shows what is known of its letter. */
export function Keyboard({ hintOf, height, onPress }: KeyboardProps) {
  const words = useTexts(texts.Veroz);
  return (
    <View style={styles.keys}>
      {rows.map((row, place) => (
        <View key={place} style={styles.row}>
          {row.map((key) => {
            const hint = hintOf(key);
            const name = key === erase ? words.erase : key === validate ? words.validate : key;
            return (
              <Squeeze
                key={key}
                once={false}
                accessibilityLabel={hint ? `${name}, ${words[hint]}` : name}
                onPress={() => onPress(key)}
                style={[styles.key, { height }, hint && marks[hint]]}
              >
                {key === erase && <Icon name="close" size={24} color="rgb(214,40,60)" />}
                {key === validate && <Icon name="check-bold" size={24} color="rgb(0,130,80)" />}
                {name === key && (
                  <Text style={[styles.letter, hint === 'placed' && styles.onGreen]}>{key}</Text>
                )}
              </Squeeze>
            );
          })}
        </View>
      ))}
    </View>
  );
}

const marks = StyleSheet.create({
  placed: { backgroundColor: green, borderColor: 'white' },
  elsewhere: { backgroundColor: grey, borderColor: grey, borderRadius: 22 },
  absent: { opacity: 0.3 },
});
const styles = StyleSheet.create({
  keys: { width: '100%', maxWidth: 480, gap: 6, paddingHorizontal: 6 },
  row: { flexDirection: 'row', gap: 4 },
  key: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    borderWidth: 1.5,
    borderColor: 'white',
    backgroundColor: 'white',
  },
  letter: { fontSize: 18, lineHeight: 24, fontFamily: 'SignikaNegative-Bold', color: ink },
  onGreen: { color: 'white' },
});

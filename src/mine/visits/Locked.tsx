import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useNavigation } from '../../shared/open/navigation';
import type { Grade } from '../../shared/state/grades';
import { gradeNames } from '../../shared/state/grades';
import { Button } from '../../shared/ui/Button';
import { inRow } from '../../shared/ui/inRow';
import { OnColor, OnPaper } from '../../shared/ui/OnColor';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Bone } from '../../shared/ui/Skeleton';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import * as texts from './texts';

/** Names that only a grade shows, and the way to it. */
export function Locked({ grade }: { grade: Grade }) {
  return (
    <View style={styles.page}>
      <View aria-hidden style={styles.rows}>
        <OnColor>
          {[0.6, 0.45, 0.7, 0.5].map((width) => (
            <View key={width} style={styles.row}>
              <Bone width={50} height={50} />
              <Bone width={`${width * 100}%`} />
            </View>
          ))}
        </OnColor>
      </View>
      <OnPaper>
        <Needed grade={grade} />
      </OnPaper>
    </View>
  );
}

function Needed({ grade }: { grade: Grade }) {
  const words = useTexts(texts.Analytics);
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const name = gradeNames[grade];
  return (
    <View style={[styles.panel, { paddingBottom: bottom + 20 }]}>
      <Picture name={grade} size={65} />
      <Text size="dialog" center>
        {`${words.the} ${name} ${words.required}`}
      </Text>
      <Text color="quiet" center>
        {words[grade]}
      </Text>
      <Button
        color={colors[grade]}
        label={`${words.obtain} ${name}`}
        onPress={() => navigation.navigate('Badges', { goTo: grade })}
        style={styles.button}
      />
    </View>
  );
}

const colors = {
  premium: 'rgb(196,70,52)',
  detective: 'rgb(34,100,170)',
  vip: 'rgb(148,108,0)',
};

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'space-between', overflow: 'hidden' },
  rows: { flexShrink: 1, gap: 16, padding: 20, overflow: 'hidden' },
  row: inRow(14),
  panel: {
    alignItems: 'center',
    gap: 8,
    padding: 20,
    borderTopLeftRadius: 25,
    borderTopRightRadius: 25,
    backgroundColor: 'white',
  },
  button: { marginTop: 8 },
});

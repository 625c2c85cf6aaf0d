import { StyleSheet, View } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import type { Grade } from '../../shared/state/grades';
import { useStore } from '../../shared/state/store';
import { disc } from '../../shared/ui/disc';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Orbs } from '../../shared/ui/Orbs';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { gradeLooks } from './looks';

interface GradeCardProps {
  grade: Grade;
  title: string;
  text: string;
}

/** The member's own face with the badge of a grade, on its colours. */
export function GradeCard({ grade, title, text }: GradeCardProps) {
  const picture = useStore((state) => state.profileUpdate.userInfos.profile_img);
  const { colors, sign } = gradeLooks[grade];
  return (
    <Gradient colors={colors} angle={120} style={styles.card}>
      <Orbs />
      <Picture name={sign} size={200} style={styles.sign} />
      <View style={styles.face}>
        <Face picture={picture} size={84} />
        <View style={styles.badge}>
          <Picture name={sign} size={32} />
        </View>
      </View>
      <View style={styles.words}>
        <Text size="screen" color="white">
          {title}
        </Text>
        <Text color="white">{text}</Text>
      </View>
    </Gradient>
  );
}

const styles = StyleSheet.create({
  card: {
    ...inRow(18),
    minHeight: 136,
    marginHorizontal: 10,
    padding: 16,
    borderRadius: 15,
    overflow: 'hidden',
  },
  sign: { position: 'absolute', right: -46, top: -34, opacity: 0.1 },
  face: { width: 84, height: 84, borderRadius: 42 },
  badge: { position: 'absolute', right: -8, bottom: -4, ...disc(38), backgroundColor: 'white' },
  words: { flex: 1, gap: 2 },
});

import { StyleSheet } from 'react-native';
import { Bone, Skeleton } from '../../shared/ui/Skeleton';
import { useColors } from '../../shared/ui/theme';
import { cardLook } from '../card/styles';

/** A question that is still to come. */
export function QuestionSkeleton() {
  const colors = useColors();
  return (
    <Skeleton style={[cardLook(colors).card, styles.card]}>
      <Bone width={49} height={49} style={styles.face} />
      <Bone width={84} height={12} />
      <Bone width="90%" height={16} />
      <Bone width="55%" height={16} />
    </Skeleton>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, height: 94, paddingTop: 16, paddingLeft: 70, paddingRight: 15 },
  face: { position: 'absolute', left: 10, top: 15 },
});

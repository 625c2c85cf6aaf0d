import { StyleSheet } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { Avatar } from '../../shared/ui/Avatar';
import { inRow } from '../../shared/ui/inRow';
import { Box, Ground, Words } from '../../shared/ui/Light';
import { personRow } from '../../shared/ui/personRow';
import { Picture } from '../../shared/ui/pictures/Picture';
import { sizes } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import type { Ranked } from './boards';
import { figureOf } from './boards';

/** A member's place on a board, and the figure that gave it to them. */
export function RankRow({ member, color }: { member: Ranked; color: string }) {
  const colors = useColors();
  const { id, rank, pseudo, type } = member;
  return (
    <Ground label={pseudo} onPress={() => pushScreen('Profile', { id })} style={personRow}>
      <Words style={[styles.rank, { color: colors.quiet }]}>{`#${rank}`}</Words>
      <Avatar user={member} size={46} />
      <Words lines={1} style={[styles.name, { color: colors.secondTextColor }]}>
        {pseudo}
      </Words>
      {type && (
        <Box style={styles.figure}>
          <Words style={[styles.number, { color }]}>{figureOf(member)}</Words>
          {type === 'gigs' && <Picture name="gigs" size={16} />}
        </Box>
      )}
    </Ground>
  );
}

const styles = StyleSheet.create({
  // In large letters, or from the hundredth on, it needs more.
  rank: { ...sizes.option, flexShrink: 0, minWidth: 34 },
  name: { ...sizes.row, flex: 1 },
  // The colours of the boards are made for a dark ground.
  figure: {
    ...inRow(5),
    height: 30,
    paddingHorizontal: 12,
    borderRadius: 15,
    backgroundColor: 'rgb(36,0,56)',
  },
  number: sizes.name,
});

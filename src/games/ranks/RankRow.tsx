import { StyleSheet } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Box, Ground, Words } from '../../shared/ui/Light';
import { fonts } from '../../shared/ui/Text';
import { useLanguage } from '../../shared/words/texts';
import type { Ranked } from './Leaderboards';

/** A place below the podium. */
export function RankRow({ member, pill }: { member: Ranked; pill: string }) {
  const { id_user: id, place, pseudo, profile_img, score } = member;
  return (
    <Ground label={pseudo} onPress={() => pushScreen('Profile', { id })} style={styles.row}>
      <Words style={styles.place}>{place}</Words>
      <Face picture={profile_img} size={40} />
      <Words lines={1} style={styles.name}>
        {pseudo}
      </Words>
      <Points score={score} pill={pill} />
    </Ground>
  );
}

export function Points({ score, pill }: { score: number; pill: string }) {
  const language = useLanguage();
  return (
    <Box style={[styles.pill, { backgroundColor: pill }]}>
      <Words style={styles.points}>{`${score.toLocaleString(language.toLowerCase())}pt`}</Words>
    </Box>
  );
}

const styles = StyleSheet.create({
  row: { ...inRow(12), height: 56, paddingHorizontal: 16 },
  place: {
    ...fonts.bold,
    flexShrink: 0,
    minWidth: 24,
    fontSize: 16,
    lineHeight: 20,
    textAlign: 'center',
    color: 'rgb(110,110,110)',
  },
  name: { ...fonts.semi, flex: 1, fontSize: 16, lineHeight: 20, color: 'black' },
  pill: { height: 28, paddingHorizontal: 12, borderRadius: 14, justifyContent: 'center' },
  points: { ...fonts.bold, fontSize: 14, lineHeight: 18, color: 'white' },
});

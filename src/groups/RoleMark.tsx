import { StyleSheet, View } from 'react-native';
import { disc } from '../shared/ui/disc';
import { Icon } from '../shared/ui/pictures/Icon';
import { useColors } from '../shared/ui/theme';
import { useTexts } from '../shared/words/texts';
import { GroupOptions } from './texts';

const marks = {
  1: { icon: 'gavel', ink: 'white', fill: 'rgb(119,16,128)', says: 'moderator' },
  2: { icon: 'crown', ink: 'rgb(92,40,0)', fill: 'rgb(255,196,60)', says: 'owner' },
} as const;

/** At the lower right of a face: a crown for the owner, a hammer for moderators. */
export function RoleMark({ permission }: { permission: number }) {
  const { backgroundColor } = useColors();
  const texts = useTexts(GroupOptions);
  const mark = marks[permission as keyof typeof marks] as (typeof marks)[1 | 2] | undefined;
  if (!mark) return null;
  return (
    <View style={[styles.mark, { backgroundColor: mark.fill, borderColor: backgroundColor }]}>
      <Icon name={mark.icon} size={13} color={mark.ink} label={texts[mark.says]} />
    </View>
  );
}

const styles = StyleSheet.create({
  mark: { position: 'absolute', right: -5, bottom: -4, ...disc(22), borderWidth: 2 },
});

import { StyleSheet } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import type { FollowState } from '../state/follows';
import { inRow } from '../ui/inRow';
import { Box, Tap, Words } from '../ui/Light';
import { Icon } from '../ui/pictures/Icon';
import { sizes } from '../ui/Text';
import { useColors } from '../ui/theme';
import { useTexts } from '../words/texts';
import { UserShow } from './texts';

interface FollowPillProps {
  /** Who or what is followed, for the ear. */
  of: string;
  state: FollowState;
  /** A private account: it is asked first. */
  locked?: boolean | null;
  /** On the bright pages outside the app itself. */
  ground?: 'loggedOut';
  onPress: () => void;
}

/** Follows, and shows that it is so. */
export function FollowPill({ of, state, locked, ground, onPress }: FollowPillProps) {
  const texts = useTexts(UserShow);
  const colors = useColors();
  const fill = ground ? fills.bright : { still: undefined, done: colors.borderColor };
  const inks = ground ? ['rgb(119,16,128)', 'white'] : ['white', colors.secondTextColor];
  const ink = inks[Math.min(state, 1)];

  const word = [texts.follow, texts.following, texts.requested][state];

  return (
    <Tap label={`${word} ${of}`} selected={state !== 0} onPress={onPress} style={styles.area}>
      <Box style={[styles.pill, { backgroundColor: state ? fill.done : fill.still }]}>
        {state === 0 && !ground && (
          <Gradient colors={['rgb(111,0,132)', 'rgb(187,0,136)']} angle={90} style={styles.fill} />
        )}
        {state === 1 && <Icon name="check" size={16} color={ink} />}
        {state === 0 && locked && <Icon name="lock" size={14} color={ink} />}
        <Words style={[styles.word, { color: ink }]}>{word}</Words>
      </Box>
    </Tap>
  );
}

const fills = { bright: { still: 'white', done: 'rgba(0,0,0,.25)' } };

const styles = StyleSheet.create({
  // The pill is drawn smaller than a finger needs.
  area: { height: 44, justifyContent: 'center' },
  pill: {
    ...inRow(5),
    justifyContent: 'center',
    minWidth: 92,
    height: 36,
    paddingHorizontal: 14,
    borderRadius: 18,
    overflow: 'hidden',
  },
  fill: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  word: sizes.name,
});

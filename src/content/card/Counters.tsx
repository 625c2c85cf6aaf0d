import { StyleSheet } from 'react-native';
import { pushScreen } from '../../app/navigation';
import { useStore } from '../../app/store/store';
import { Main } from '../../app/texts';
import { Box, Tap, Words } from '../../app/ui/Light';
import type { IconName } from '../../app/ui/pictures/glyphs';
import { Icon } from '../../app/ui/pictures/Icon';
import { fonts } from '../../app/ui/Text';
import type { Colors } from '../../app/ui/theme';
import { textsNow, useTexts } from '../../app/ui/texts';
import { openRepostOptions } from '../options/openOptions';
import { pageColor } from './cardColors';
import type { BodyProps, Published } from './PostedCard';
import { Card } from './texts';

/** How many answered, reposted and commented, and the way to who did. */
export function Counters({ item, colors, fullscreen }: BodyProps<Published>) {
  const texts = useTexts(Card);
  const detective = useStore(
    ({ profileUpdate }) => profileUpdate.isDetectiveUser || profileUpdate.isVIPUser,
  );
  const { id, typeContent: type } = item;
  const isOpinion = type === 'opinion';

  return (
    <Box style={styles.row}>
      <Counter
        icon={isOpinion ? 'account-multiple' : 'poll'}
        label={isOpinion ? texts.reactions : texts.votes}
        count={isOpinion ? item.totalReact : item.nbVotes}
        colors={colors}
        onPress={() => openAnswers(item)}
      />
      {!item.private && (
        <Counter
          icon="repeat"
          label={texts.reposts}
          count={item.nbRepost}
          active={item.isReposted}
          colors={colors}
          onPress={() => openRepostOptions(item)}
        />
      )}
      <Counter
        icon={item.nbComments > 0 ? 'comment' : 'comment-outline'}
        label={texts.comments}
        count={item.nbComments}
        colors={colors}
        onPress={() => {
          if (!fullscreen) pushScreen('windowContent', { id, type, color: pageColor(item) });
        }}
      />
      {(fullscreen || (item.views > 0 && detective)) && (
        <Counter
          icon="eye"
          label={texts.views}
          count={detective ? item.views : '?'}
          ink="rgb(0, 150, 190)"
          colors={colors}
          onPress={() =>
            pushScreen('UserShowAnswersDetective', { idContent: id, typeContent: type })
          }
        />
      )}
      {item.isNotifDisabled && (
        <Box style={styles.muted}>
          <Icon
            name="bell-off"
            size={16}
            color={colors.counterAtRest}
            label={texts.notifDisabled}
          />
        </Box>
      )}
    </Box>
  );
}

interface CounterProps {
  icon: IconName;
  label: string;
  count: number | string;
  /** Above 0, unless something else says so. */
  active?: boolean;
  ink?: string;
  colors: Colors;
  onPress: () => void;
}

function Counter({
  icon,
  label,
  count,
  active = Number(count) > 0,
  ink,
  colors,
  onPress,
}: CounterProps) {
  const color = ink ?? (active ? 'rgb(127,0,133)' : colors.counterAtRest);
  const pill = active && !ink && colors.counterPill !== 'transparent';
  return (
    <Tap label={`${count} ${label}`} style={styles.counter} onPress={onPress}>
      <Box style={[styles.inner, pill && { backgroundColor: colors.counterPill, ...styles.pill }]}>
        <Icon name={icon} size={20} color={color} />
        <Words style={[styles.count, active && fonts.semi, { color }]}>{grouped(count)}</Words>
      </Box>
    </Tap>
  );
}

function openAnswers(item: Published): void {
  const title = {
    poll: () => textsNow(Main).voteOnPoll,
    poll_photos: () => textsNow(Card).voteOnPollPhotos,
    opinion: () => textsNow(Card).reactions,
  }[item.typeContent]();
  const type = {
    poll: 'pollVotes',
    poll_photos: 'pollPhotosVotes',
    opinion: 'opinionReact',
  }[item.typeContent];
  pushScreen('UserShowContent', { idContent: item.id, title, type });
}

/** 1 248 */
function grouped(count: number | string): string {
  return String(count).replace(/\B(?=(\d{3})+$)/g, '\u202f');
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 44, marginLeft: 62, marginRight: 15 },
  counter: {
    height: 44,
    minWidth: 44,
    paddingHorizontal: 8,
    marginRight: 6,
    justifyContent: 'center',
  },
  inner: { flexDirection: 'row', alignItems: 'center', gap: 5, height: 24 },
  pill: { paddingHorizontal: 8, marginHorizontal: -8, borderRadius: 12 },
  count: { ...fonts.medium, fontSize: 13, lineHeight: 20 },
  muted: { marginLeft: 'auto' },
});

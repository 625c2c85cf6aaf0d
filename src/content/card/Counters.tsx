import { pushScreen } from '../../shared/open/navigation';
import { hasHighGrade } from '../../shared/state/grades';
import { useStore } from '../../shared/state/store';
import { inRow } from '../../shared/ui/inRow';
import { Main } from '../../shared/words/common';
import { Box, Tap, Words } from '../../shared/ui/Light';
import type { IconName } from '../../shared/ui/pictures/glyphs';
import { Sign } from '../../shared/ui/Sign';
import { fonts, sizes } from '../../shared/ui/Text';
import type { Colors } from '../../shared/ui/theme';
import { themed } from '../../shared/ui/themed';
import { counted, formFor, grouped } from '../../shared/words/counts';
import { textsNow, useLanguage, useTexts } from '../../shared/words/texts';
import { openRepostOptions } from '../options/openOptions';
import type { BodyProps, Published } from './PostedCard';
import { Card } from './texts';

/** How many answered, reposted and commented, and the way to who did. */
export function Counters({ item, colors, fullscreen }: BodyProps<Published>) {
  const texts = useTexts(Card);
  const language = useLanguage();
  const detective = useStore(hasHighGrade);
  const look = counterLook(colors);
  const { id, typeContent: type } = item;
  const views = detective ? grouped(item.views, language) : '?';

  return (
    <Box style={look.row}>
      {type === 'opinion' ? (
        <Counter
          icons={['account-multiple', 'account-multiple-outline']}
          label={texts.reactions}
          count={item.totalReact}
          first
          colors={colors}
        />
      ) : (
        <Counter
          icons={['chart-box', 'chart-box-outline']}
          label={texts.votes}
          count={item.nbVotes}
          first
          colors={colors}
          onPress={() => openVotes(type, id)}
        />
      )}
      {!item.private && (
        <Counter
          icons={['repeat-variant', 'repeat-variant']}
          label={texts.reposts}
          count={item.nbRepost}
          active={item.isReposted}
          colors={colors}
          onPress={() => openRepostOptions(item)}
        />
      )}
      <Counter
        icons={['comment', 'comment-outline']}
        label={texts.comments}
        count={item.nbComments}
        colors={colors}
        onPress={fullscreen ? undefined : () => pushScreen('windowContent', { id, type })}
      />
      {(fullscreen || (item.views > 0 && detective)) && (
        <Tap
          label={`${views} ${formFor(detective ? item.views : 2, texts.views, language)}`}
          style={look.counter}
          onPress={() =>
            pushScreen('UserShowAnswersDetective', { idContent: id, typeContent: type })
          }
        >
          <Sign name="eye" style={look.views} />
          <Words style={[look.count, look.views]}>{views}</Words>
        </Tap>
      )}
      {item.isNotifDisabled && (
        <Sign name="bell-off-outline" label={texts.notifDisabled} style={look.muted} />
      )}
    </Box>
  );
}

interface CounterProps {
  /** While it is active, and at rest. */
  icons: readonly [IconName, IconName];
  /** Both forms of its word, as for `counted`. */
  label: string;
  count: number;
  /** Above 0, unless something else says so. */
  active?: boolean;
  /** In its row. */
  first?: boolean;
  colors: Colors;
  onPress?: () => void;
}

function Counter({ icons, label, count, first, colors, onPress, ...rest }: CounterProps) {
  const active = rest.active ?? count > 0;
  const language = useLanguage();
  const look = counterLook(colors);
  const pill = active && colors.counterPill !== 'transparent';
  return (
    <Tap
      label={counted(count, label, language)}
      style={[look.counter, pill && look.withPill, pill && first && look.firstPill]}
      onPress={onPress}
    >
      {pill && <Box style={look.pill} />}
      <Sign name={icons[active ? 0 : 1]} style={active ? look.active : look.atRest} />
      <Words style={[look.count, active ? look.active : look.atRest, active && fonts.semi]}>
        {grouped(count, language)}
      </Words>
    </Tap>
  );
}

function openVotes(type: 'poll' | 'poll_photos', idContent: string): void {
  if (type === 'poll') {
    const title = textsNow(Main).voteOnPoll;
    pushScreen('UserShowContent', { of: idContent, title, type: 'pollVotes' });
  } else {
    const title = textsNow(Card).voteOnPollPhotos;
    pushScreen('UserShowContent', { of: idContent, title, type: 'pollPhotosVotes' });
  }
}

const counterLook = themed((colors) => ({
  // The touch areas are wider than what they show, and their drawings stand in the column.
  row: { flexDirection: 'row', flexWrap: 'wrap', marginLeft: 62, marginRight: -12 },
  counter: { ...inRow(5), height: 44, minWidth: 44, marginRight: 6, paddingHorizontal: 8 },
  withPill: { marginRight: 2 },
  firstPill: { marginLeft: 8 },
  pill: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: 10,
    bottom: 10,
    borderRadius: 12,
    backgroundColor: colors.counterPill,
  },
  count: sizes.counter,
  active: { color: 'rgb(127,0,133)' },
  atRest: { color: colors.counterAtRest },
  views: { color: 'rgb(0,182,224)' },
  muted: {
    marginLeft: 'auto',
    marginRight: 27,
    fontSize: 16,
    lineHeight: 44,
    color: colors.counterAtRest,
  },
}));

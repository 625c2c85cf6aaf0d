import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { vibrate } from '../../platform/haptics';
import { getMediaURL } from '../../app/net/medias';
import { useRequest } from '../../app/net/useRequest';
import { openSheet } from '../../app/sheets/openSheet';
import { changeShown } from '../../app/store/contents';
import type { Opinion } from '../../app/store/records';
import { Main } from '../../app/texts';
import { VoiceClip } from '../../app/media/VoiceClip';
import { Box, Tap, Words } from '../../app/ui/Light';
import { Moving } from '../../app/ui/Moving';
import { Photo } from '../../app/ui/Photo';
import { ProgressBar } from '../../app/ui/ProgressBar';
import { Slider } from '../../app/ui/Slider';
import { fonts } from '../../app/ui/Text';
import { useTexts } from '../../app/ui/texts';
import { cardColors } from './cardColors';
import { ContentMedia } from './ContentMedia';
import type { BodyProps } from './PostedCard';
import { cardStyles } from './styles';
import { Card } from './texts';
import { withReaction } from './votes';

/** What an opinion brings along, and how members react to it. */
export function OpinionBody({ item, colors, fullscreen }: BodyProps<Opinion>) {
  const { edited } = useTexts(Main);
  const { own } = cardColors(item, colors);
  /** The reaction just given: its emoji swells once. */
  const [swelling, setSwelling] = useState<string | null>(null);
  const [react] = useRequest((value: number) => ({
    path: '/app/contents/opinions/opinionsActions.php',
    fields: {
      idOpinion: item.id,
      type: 'react',
      action: item.emoji_single ? 1 : value,
      percent: item.emoji_single ? value : 'null',
    },
    now() {
      changeShown(item, (opinion) => withReaction(opinion, value));
      setSwelling(`${item.id}/${value}`);
      setTimeout(() => setSwelling(null), 200);
      vibrate(25);
    },
  }));
  const reactOnce = (value: number) => {
    if (item.userReact === -1) void react(value);
  };

  return (
    <Box style={cardStyles.body}>
      {item.file && <ContentMedia item={item} file={item.file} />}
      {item.gif && <Photo source={item.gif} fit="contain" style={styles.gif} />}
      {item.audio && (
        <VoiceClip
          source={getMediaURL('contents/opinions/opinions_audio/', item.audio)}
          color={own ?? undefined}
          style={styles.clip}
        />
      )}
      {!item.ad &&
        (item.emoji_single ? (
          <ReactionBar item={item} colors={colors} emoji={item.emoji_single} onReact={reactOnce} />
        ) : (
          <Box style={styles.pair}>
            {([1, 0] as const).map((value) => (
              <Reaction
                key={value}
                item={item}
                colors={colors}
                value={value}
                swells={swelling === `${item.id}/${value}`}
                onPress={() => reactOnce(value)}
              />
            ))}
          </Box>
        ))}
      {item.edited > 0 && !item.ad && (
        <Words
          style={[styles.edited, { color: colors.date }]}
          onPress={() =>
            openSheet('modalShowEditedContent', { typeContent: 'opinion', id: item.id })
          }
        >
          {edited}
        </Words>
      )}
      {fullscreen && <Box style={styles.end} />}
    </Box>
  );
}

interface ReactionProps extends BodyProps<Opinion> {
  value: 0 | 1;
  swells: boolean;
  onPress: () => void;
}

function Reaction({ item, colors, value, swells, onPress }: ReactionProps) {
  const texts = useTexts(Card);
  const { mine, others } = cardColors(item, colors);
  const percent = value ? item.percentLiked : item.percentUnliked;
  const reacted = item.userReact !== -1;
  const own = reacted && (item.userReact === 1) === (value === 1);
  return (
    <Tap
      label={value ? texts.like : texts.unlike}
      selected={own}
      style={[
        styles.reaction,
        { backgroundColor: colors.borderColor, boxShadow: colors.raisedShadow },
      ]}
      onPress={onPress}
    >
      {reacted && (
        <ProgressBar share={percent / 100} color={own ? mine : others} style={styles.flat} />
      )}
      <Moving over={200} pace="springy" style={swells && styles.swollen}>
        <Words style={styles.emoji}>{value ? item.emoji_like : item.emoji_unlike}</Words>
      </Moving>
      {reacted && (
        <Words style={[styles.percent, { color: colors.secondTextColor }]}>{percent}%</Words>
      )}
    </Tap>
  );
}

interface ReactionBarProps extends BodyProps<Opinion> {
  emoji: string;
  onReact: (value: number) => void;
}

/** Reactions between nothing and everything; once given, what all think on average. */
function ReactionBar({ item, colors, emoji, onReact }: ReactionBarProps) {
  const texts = useTexts(Card);
  const [moved, setMoved] = useState({ of: item.id, value: 50 });
  const { mine } = cardColors(item, colors);
  const average = item.totalReact > 0 ? Math.trunc(item.percent / item.totalReact) : 0;

  if (item.userReact !== -1) {
    return (
      <Box style={styles.barRow}>
        <Words style={styles.emoji}>{emoji}</Words>
        <Box style={[styles.bar, { backgroundColor: colors.borderColor }]}>
          <ProgressBar share={Math.min(1, average / 100)} color={mine} style={styles.flat} />
          <Words style={[styles.average, { color: colors.secondTextColor }]}>
            {texts.average} {average}%
          </Words>
        </Box>
      </Box>
    );
  }
  return (
    <Box style={styles.barRow}>
      <Words style={styles.emoji}>{emoji}</Words>
      <Box style={styles.slider}>
        <Slider
          label={texts.yourValue}
          min={0}
          max={100}
          value={moved.of === item.id ? moved.value : 50}
          onChange={(value) => setMoved({ of: item.id, value })}
          onDone={onReact}
        />
      </Box>
    </Box>
  );
}

const styles = StyleSheet.create({
  gif: { width: '100%', height: 200, marginBottom: 8 },
  clip: { marginBottom: 8 },
  pair: { flexDirection: 'row', gap: 8 },
  reaction: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    width: 104,
    height: 44,
    borderRadius: 22,
    overflow: 'hidden',
  },
  flat: { borderRadius: 0 },
  swollen: { transform: [{ scale: 1.3 }] },
  emoji: { fontSize: 20, lineHeight: 26 },
  percent: { ...fonts.bold, fontSize: 15, lineHeight: 20 },
  barRow: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  slider: { flex: 1 },
  bar: { flex: 1, height: 32, borderRadius: 16, overflow: 'hidden', justifyContent: 'center' },
  average: { ...fonts.semi, paddingHorizontal: 12, fontSize: 13, lineHeight: 18 },
  edited: { ...fonts.regular, paddingVertical: 6, fontSize: 12, lineHeight: 16 },
  end: { height: 4 },
});

import { useState } from 'react';
import { vibrateOnAndroid } from '../../platform/haptics';
import { wantsCalm } from '../../platform/reducedMotion';
import { getMediaURL } from '../../shared/net/medias';
import { sendRequest } from '../../shared/ask/useRequest';
import { fetchSoon, later } from '../../shared/open/later';
import { openSheet } from '../../shared/open/openSheet';
import { changeShown } from '../../shared/state/contents';
import type { Opinion } from '../../shared/state/records';
import { inRow } from '../../shared/ui/inRow';
import { Main } from '../../shared/words/common';
import { Box, Tap, Words } from '../../shared/ui/Light';
import { Motion } from '../../shared/ui/Motion';
import { Photo } from '../../shared/ui/Photo';
import { ProgressBar } from '../../shared/ui/ProgressBar';
import { Sign } from '../../shared/ui/Sign';
import { sizes } from '../../shared/ui/Text';
import { themed } from '../../shared/ui/themed';
import { useTexts } from '../../shared/words/texts';
import { cardColors } from './cardColors';
import { ContentMedia } from './ContentMedia';
import type { PartProps } from './PostedCard';
import { cardLook } from './styles';
import { Card } from './texts';
import { answerTo, withReaction } from './votes';

const voiceClip = () => import('./Voice');
const reactionBar = () => import('./ReactionBar').then((code) => ({ default: code.ReactionBar }));
const VoiceClip = later(voiceClip);
const ReactionBar = later(reactionBar);

/** What only some opinions have. */
export const fetchOpinionParts = () => fetchSoon(voiceClip, reactionBar);

/** What an opinion brings along, and how members react to it. */
export function OpinionBody({ item, colors }: PartProps<Opinion>) {
  const { edited } = useTexts(Main);
  const { own } = cardColors(item, colors);
  const look = opinionLook(colors);

  return (
    <Box style={cardLook(colors).body}>
      {item.file && <ContentMedia item={item} file={item.file} />}
      {item.gif && <Photo label="GIF" source={item.gif} fit="contain" style={look.gif} />}
      {item.audio && (
        <Box style={look.clip}>
          <VoiceClip
            source={getMediaURL('contents/opinions/opinions_audio/', item.audio)}
            color={own ?? undefined}
          />
        </Box>
      )}
      {item.ad ? null : item.emoji_single ? (
        <Box style={look.bar}>
          <ReactionBar
            item={item}
            colors={colors}
            emoji={item.emoji_single}
            onReact={(value) => react(item, value)}
          />
        </Box>
      ) : (
        <Reactions item={item} colors={colors} />
      )}
      {item.edited > 0 && !item.ad && (
        <Words
          style={look.edited}
          onPress={() => openSheet('modalShowEditedContent', { opinion: item })}
        >
          {edited}
        </Words>
      )}
    </Box>
  );
}

/** The two emojis of the pair: for liking it, and for not liking it. */
function Reactions({ item, colors }: PartProps<Opinion>) {
  const texts = useTexts(Card);
  /** The emoji just chosen swells once. */
  const [swelling, setSwelling] = useState('');
  const look = opinionLook(colors);
  const { mine, others } = cardColors(item, colors);
  const reacted = item.userReact !== -1;

  function choose(value: number) {
    react(item, value);
    if (wantsCalm()) return;
    setSwelling(`${item.id}/${value}`);
    setTimeout(() => setSwelling(''), 400);
  }

  return (
    <Box style={look.pair}>
      {([1, 0] as const).map((value) => {
        const own = reacted && (item.userReact === 1) === (value === 1);
        const percent = value ? item.percentLiked : item.percentUnliked;
        const emoji = (
          <Words style={look.emoji}>{value ? item.emoji_like : item.emoji_unlike}</Words>
        );
        return (
          <Tap
            key={value}
            label={`${value ? texts.like : texts.unlike}${reacted ? `, ${percent}%` : ''}`}
            selected={own}
            style={look.reaction}
            onPress={reacted ? undefined : () => choose(value)}
          >
            {reacted && (
              <ProgressBar share={percent / 100} color={own ? mine : others} style={look.share} />
            )}
            {swelling === `${item.id}/${value}` ? <Motion motion="swell">{emoji}</Motion> : emoji}
            {own && <Sign name="check-circle" style={look.check} />}
            {reacted && <Words style={look.percent}>{`${percent}%`}</Words>}
          </Tap>
        );
      })}
    </Box>
  );
}

/** `value`: 1 likes it, 0 doesn't; on a bar, from 0 to 100. */
function react(item: Opinion, value: number): void {
  sendRequest(
    answerTo(item, {
      path: '/app/contents/opinions/opinionsActions.php',
      fields: {
        idOpinion: item.id,
        type: 'react',
        action: item.emoji_single ? 1 : value,
        percent: item.emoji_single ? value : 'null',
      },
      now() {
        changeShown(item, (opinion) => withReaction(opinion, value));
        vibrateOnAndroid(25);
      },
    }),
  );
}

const opinionLook = themed((colors) => ({
  gif: {
    width: '100%',
    height: 200,
    marginBottom: 8,
    borderRadius: 10,
    backgroundColor: colors.tint,
  },
  // They keep their places until their code is there.
  clip: { height: 45, marginBottom: 8 },
  bar: { minHeight: 44 },
  pair: { flexDirection: 'row', gap: 8 },
  reaction: {
    ...inRow(6),
    flexShrink: 1,
    justifyContent: 'center',
    minWidth: 104,
    height: 44,
    paddingHorizontal: 5,
    borderRadius: 22,
    overflow: 'hidden',
    backgroundColor: colors.borderColor,
    boxShadow: colors.raisedShadow,
  },
  share: { borderRadius: 0 },
  emoji: { fontSize: 20, lineHeight: 26, color: colors.secondTextColor },
  check: { fontSize: 15, color: colors.secondTextColor },
  percent: { ...sizes.name, color: colors.secondTextColor },
  edited: {
    ...sizes.date,
    alignSelf: 'flex-start',
    paddingVertical: 6,
    color: colors.date,
  },
}));

import { useState } from 'react';
import { vibrateOnAndroid } from '../../platform/haptics';
import { isMe } from '../../shared/net/session';
import { sendRequest } from '../../shared/ask/useRequest';
import { changeShown } from '../../shared/state/contents';
import type { Poll, PollAnswer } from '../../shared/state/records';
import { pollAnswers } from '../../shared/state/records';
import { useStore } from '../../shared/state/store';
import { inRow } from '../../shared/ui/inRow';
import { Box, Tap, Words } from '../../shared/ui/Light';
import { ProgressBar } from '../../shared/ui/ProgressBar';
import { Sign } from '../../shared/ui/Sign';
import { sizes } from '../../shared/ui/Text';
import { themed } from '../../shared/ui/themed';
import { cardColors } from './cardColors';
import { ContentMedia } from './ContentMedia';
import type { BodyProps } from './PostedCard';
import { cardLook } from './styles';
import { unbroken } from '../../shared/words/texts';
import { linesOf } from '../../shared/ui/tall';
import { answerTo, percentOf, withVote } from './votes';

/** The answers of a poll. Behind each stands its result, for those who have answered. */
export function PollBody({ item, colors, fullscreen }: BodyProps<Poll>) {
  const christmas = useStore(({ mainReducer }) => mainReducer.isChristmas);
  /** The poll just voted in: its bars grow, until this place shows another one. */
  const [votedNow, setVotedNow] = useState('');
  if (votedNow && votedNow !== item.id) setVotedNow('');
  const look = pollLook(colors);
  const { mine, others } = cardColors(item, colors);
  const open = !item.voted && item.limitPoll !== 'finished';
  const results = !open || isMe(item.id_user);

  function vote(answer: PollAnswer) {
    sendRequest(
      answerTo(item, {
        path: '/app/contents/polls/pollsActions.php',
        fields: { idPoll: item.id, action: 'vote', answerChoosed: answer.slice(-1) },
        now() {
          changeShown(item, (poll) => withVote(poll, answer));
          setVotedNow(item.id);
          vibrateOnAndroid(1);
        },
      }),
    );
  }

  return (
    <Box style={cardLook(colors).body}>
      {item.file && <ContentMedia item={item} file={item.file} />}
      {pollAnswers
        .filter((answer, place) => place < 2 || item[answer] !== '')
        .map((answer) => {
          const percent = percentOf(item[`${answer}vote`], item.nbVotes);
          const own = item.voted === answer;
          return (
            <Tap
              key={answer}
              selected={own}
              style={look.answer}
              onPress={open ? () => vote(answer) : undefined}
            >
              {results && (
                <ProgressBar
                  share={percent / 100}
                  color={own ? mine : others}
                  grows={votedNow === item.id}
                />
              )}
              <Words style={look.text} lines={linesOf(item[answer], fullscreen ? 30 : 12)}>
                {unbroken(christmas ? `🎄 ${item[answer]}` : item[answer])}
              </Words>
              {own && <Sign name="check-circle" style={look.check} />}
              {results && <Words style={look.percent}>{`${percent}%`}</Words>}
            </Tap>
          );
        })}
    </Box>
  );
}

const pollLook = themed((colors) => ({
  answer: {
    ...inRow(10),
    minHeight: 50,
    marginBottom: 8,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 7,
    overflow: 'hidden',
    backgroundColor: colors.borderColor,
    borderColor: colors.borderColor,
    boxShadow: colors.raisedShadow,
  },
  text: { ...sizes.card, flex: 1, color: colors.secondTextColor },
  check: { fontSize: 17, color: colors.secondTextColor },
  percent: { ...sizes.name, color: colors.secondTextColor },
}));

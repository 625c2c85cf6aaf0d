import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { vibrate } from '../../platform/haptics';
import { isMe } from '../../app/net/session';
import { useRequest } from '../../app/net/useRequest';
import { changeShown } from '../../app/store/contents';
import type { Poll, PollAnswer } from '../../app/store/records';
import { pollAnswers } from '../../app/store/records';
import { useStore } from '../../app/store/store';
import { Box, Tap, Words } from '../../app/ui/Light';
import { Icon } from '../../app/ui/pictures/Icon';
import { ProgressBar } from '../../app/ui/ProgressBar';
import { fonts } from '../../app/ui/Text';
import { cardColors } from './cardColors';
import { ContentMedia } from './ContentMedia';
import type { BodyProps } from './PostedCard';
import { cardStyles } from './styles';
import { percentOf, withVote } from './votes';

/** The answers of a poll. Behind each stands its result, for those who have answered. */
export function PollBody({ item, colors }: BodyProps<Poll>) {
  const christmas = useStore(({ mainReducer }) => mainReducer.isChristmas);
  /** The poll just voted in: its bars grow. A recycled row may show another one by now. */
  const [votedNow, setVotedNow] = useState('');
  const [vote] = useRequest((answer: PollAnswer) => ({
    path: '/app/contents/polls/pollsActions.php',
    fields: { idPoll: item.id, action: 'vote', answerChoosed: answer.slice(-1) },
    now() {
      changeShown(item, (poll) => withVote(poll, answer));
      setVotedNow(item.id);
      vibrate(1);
    },
  }));
  const open = !item.voted && item.limitPoll !== 'finished';
  const results = !open || isMe(item.id_user);
  const { mine, others } = cardColors(item, colors);

  return (
    <Box style={cardStyles.body}>
      {item.file && <ContentMedia item={item} file={item.file} />}
      {pollAnswers
        .filter((answer, place) => place < 2 || item[answer] !== '')
        .map((answer) => {
          const percent = percentOf(item[`${answer}vote`], item.nbVotes);
          const own = item.voted === answer;
          const look = [
            styles.answer,
            {
              backgroundColor: colors.borderColor,
              borderColor: colors.borderColor,
              boxShadow: colors.raisedShadow,
            },
          ];
          const inside = (
            <>
              {results && (
                <ProgressBar
                  share={percent / 100}
                  color={own ? mine : others}
                  grows={votedNow === item.id}
                />
              )}
              <Words style={[styles.text, { color: colors.secondTextColor }]}>
                {christmas && '🎄 '}
                {item[answer]}
              </Words>
              {own && <Icon name="check-circle" size={18} color={colors.secondTextColor} />}
              {results && (
                <Words style={[styles.percent, { color: colors.secondTextColor }]}>
                  {percent}%
                </Words>
              )}
            </>
          );
          return open ? (
            <Tap key={answer} style={look} onPress={() => void vote(answer)}>
              {inside}
            </Tap>
          ) : (
            <Box key={answer} style={look}>
              {inside}
            </Box>
          );
        })}
    </Box>
  );
}

const styles = StyleSheet.create({
  answer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 50,
    marginBottom: 8,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 7,
    overflow: 'hidden',
  },
  text: { ...fonts.regular, flex: 1, fontSize: 15, lineHeight: 20 },
  percent: { ...fonts.bold, fontSize: 15, lineHeight: 20, position: 'relative' },
});

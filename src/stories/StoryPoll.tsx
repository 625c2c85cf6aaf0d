/*
 * Renders a poll in one of three states: open to a vote, with results, or as a still picture with
 * neither. The state follows from the props alone; nothing about the vote is stored here, so the
 * caller must withdraw onVote for the results to appear. When the results grow in, a timer tells
 * the caller once they have had their time.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { wholePart } from '../shared/basics/numbers';
import type { Story } from '../shared/state/stories';
import { inRow } from '../shared/ui/inRow';
import { ProgressBar } from '../shared/ui/ProgressBar';
import { Text } from '../shared/ui/Text';
import { Touchable } from '../shared/ui/Touchable';
import { useTexts } from '../shared/words/texts';
import { StoriesShow } from './texts';

interface StoryPollProps {
  poll: Story['poll'][number];
  /** Answers it: 1 or 2. Who may not sees the results. */
  onVote?: (answer: 1 | 2) => void;
  /** Shown alone it is only a picture of itself. */
  still?: boolean;
  /** The results come in from the left. */
  grows?: boolean;
  onGrown?: () => void;
}

export function StoryPoll({ poll, onVote, still, grows = false, onGrown }: StoryPollProps) {
  const { vote } = useTexts(StoriesShow);
  const votes = poll.usersIDVoted.length;
  // Without onVote the results show, unless still is set. If both are given, the answers can still
  // be pressed.
  const shows = !onVote && !still;
  // The const assertion keeps number as 1 or 2 rather than any number, which is what onVote
  // accepts.
  const answers = [
    { number: 1, text: poll.answer1, count: poll.nbVoteAnswer1 },
    { number: 2, text: poll.answer2, count: poll.nbVoteAnswer2 },
  ] as const;

  // Reads the latest onGrown when the timer fires, so a new callback on each render neither
  // restarts the wait nor leaves an old one to be called.
  const tellGrown = useEffectEvent(() => onGrown?.());
  const isGrowing = shows && grows;
  useEffect(() => {
    if (!isGrowing) return;
    // Half a second after the growing results appear; the cleanup drops the call if the poll is
    // unmounted or stops growing first.
    const end = setTimeout(tellGrown, 500);
    return () => clearTimeout(end);
  }, [isGrowing]);

  return (
    <View style={styles.card}>
      {poll.question !== '' && (
        <Text center weight="bold" numberOfLines={6} style={styles.question}>
          {poll.question}
        </Text>
      )}
      <View style={styles.answers}>
        {answers.map(({ number, text, count }) => {
          // With 4 voters and 1 vote for this answer, 100 / 4 gives 25, and the bar gets a share
          // of 0.25. Without voters it is 0, which avoids dividing by zero.
          const percent = votes ? wholePart((count * 100) / votes) : 0;
          return (
            <Touchable
              key={number}
              disabled={!onVote}
              accessibilityRole={onVote ? 'button' : 'none'}
              onPress={() => onVote?.(number)}
              style={styles.answer}
            >
              {shows && (
                <ProgressBar share={percent / 100} color="rgba(127,0,133,.2)" grows={grows} />
              )}
              <Text weight="bold" numberOfLines={3} style={styles.words}>
                {text}
              </Text>
              {shows && (
                <Text weight="bold" color="black">
                  {percent}%
                </Text>
              )}
            </Touchable>
          );
        })}
        {shows && (
          <Text size="username" center style={styles.total}>
            {votes} {vote}
            {votes > 1 && 's'}
          </Text>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 15, overflow: 'hidden', backgroundColor: 'white' },
  question: {
    padding: 12,
    fontSize: 20,
    lineHeight: 25,
    color: 'white',
    backgroundColor: 'rgb(127, 0, 133)',
  },
  // The results take no more room than the question did.
  answers: { gap: 8, paddingTop: 16, paddingBottom: 30, paddingHorizontal: '7.5%' },
  answer: {
    ...inRow(8),
    minHeight: 44,
    padding: 10,
    borderRadius: 7,
    overflow: 'hidden',
    backgroundColor: 'rgb(240,240,240)',
  },
  words: { flex: 1, color: 'black' },
  total: { position: 'absolute', left: 0, right: 0, bottom: 6, color: 'rgb(104,98,112)' },
});

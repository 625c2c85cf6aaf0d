import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Loaded } from '../../shared/ask/Loaded';
import { useLine } from '../../shared/ask/useLine';
import { useLoaded } from '../../shared/ask/useLoaded';
import { useSignal } from '../../shared/basics/signal';
import { kind, record } from '../../shared/net/shapes';
import { hear } from '../../shared/net/socket';
import { openVoters } from './openVoters';
import { isMe } from '../../shared/net/session';
import { pushScreen } from '../../shared/open/navigation';
import { newsMissed } from '../../shared/state/signals';
import { Button } from '../../shared/ui/Button';
import { useTexts } from '../../shared/words/texts';
import { Final } from './Final';
import { Head } from './Head';
import { Intro } from './Intro';
import { FirstRound } from './FirstRound';
import type { Contest as ContestData } from './records';
import { categories, Contest, doings, phases, show, standings } from './records';
import { Pair } from './Pair';
import { Stage } from './Stage';
import * as texts from './texts';
import { Winners } from './Winners';

const Cast = record({ type: kind('miss', 'mister') });

/** The election of Miss and Mister, in whatever phase it is. */
export default function MissMisterHome() {
  const words = useTexts(texts.MissMisterHome);
  const [isChoosing, setChoosing] = useState(false);
  const news = doings.useValue();
  const contest = useLoaded({
    path: show,
    fields: { action: 'loadHome' },
    shape: Contest,
    onLoaded({ phase }) {
      // What was voted in the first round says nothing about the final.
      if (contest.data && contest.data.phase !== phase) doings.clear();
    },
  });
  const now = contest.data && {
    ...contest.data,
    standing: contest.data.standing || news.standing,
    votes: {
      F: news.F ?? contest.data.votes.F,
      H: news.H ?? contest.data.votes.H,
    },
  };

  useLine({
    events: {
      davovidir_vote: hear(Cast, ({ type }) => {
        const category = type === 'miss' ? 'F' : 'H';
        contest.change(({ counts, ...rest }) => ({
          ...rest,
          counts: { ...counts, [category]: counts[category] + 1 },
        }));
      }),
    },
  });

  const refresh = useEffectEvent(contest.refresh);
  useSignal(newsMissed, contest.refresh);
  useEffect(() => () => doings.clear(), []);
  const endsAt = contest.data?.endsAt;
  useEffect(() => {
    if (!endsAt) return;
    const end = setTimeout(() => refresh(), Math.max(1000, endsAt - Date.now()));
    return () => clearTimeout(end);
  }, [endsAt]);

  return (
    <Stage
      whole
      head={
        <Head contest={now}>
          {now?.isOpen && now.phase === phases.final && (
            <Button
              full
              color="rgba(255,255,255,.16)"
              icon="chart-bar"
              label={words.seeResults}
              style={styles.button}
              onPress={() => pushScreen('MissMisterVotesDiscover')}
            />
          )}
          {now?.isOpen && now.phase === phases.results && isFinalist(now) && (
            <Button
              full
              color="rgba(255,255,255,.16)"
              icon="account-group"
              label={words.seeVotes}
              style={styles.button}
              onPress={openVoters}
            />
          )}
        </Head>
      }
    >
      <Loaded of={{ ...contest, data: now }}>
        {(contest) => {
          const { phase, isOpen } = contest;
          const isFirstRound = phase === phases.votes && (isChoosing || isInvolved(contest));
          const Page = !isOpen
            ? null
            : phase === phases.results
              ? Winners
              : phase === phases.final
                ? Final
                : isFirstRound
                  ? FirstRound
                  : null;
          if (!Page) return <Intro contest={contest} onVote={() => setChoosing(true)} />;
          return <Pair>{(category) => <Page contest={contest} category={category} />}</Pair>;
        }}
      </Loaded>
    </Stage>
  );
}

/** They know what it is about. */
const isInvolved = ({ votes, standing }: ContestData) =>
  Boolean(votes.F ?? votes.H) || standing === standings.runs;

const isFinalist = ({ finalists, winners }: ContestData) =>
  categories.some(
    (category) =>
      finalists[category].some((each) => isMe(each.id_else_user)) ||
      isMe(winners[category]?.id_user ?? ''),
  );

const styles = StyleSheet.create({
  button: { minHeight: 44, marginTop: 8, marginHorizontal: 16, borderRadius: 22 },
});

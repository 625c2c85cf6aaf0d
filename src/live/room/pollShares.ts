import type { LivePoll } from '../../shared/state/live';

/** The answers with their share of the votes, to one decimal. */
export function sharesOf({ pollVotes, answer1, answer2, answer3, answer4 }: LivePoll) {
  const total = pollVotes.length;
  return [answer1, answer2, answer3, answer4].flatMap((answer, place) => {
    if (!answer) return [];
    const votes = pollVotes.filter(({ voteNB }) => voteNB === place + 1).length;
    const share = total ? ((votes * 100) / total).toFixed(1) : '0';
    return [{ answer, voteNB: place + 1, share }];
  });
}

/** The share of its minute that a poll still has. The clocks of two members may differ. */
export const timeLeft = ({ date }: Pick<LivePoll, 'date'>, now: number): number =>
  Math.min(1, Math.max(0, 1 - (now - date) / 60_000));

import { inTurn } from '../../shared/ask/inTurn';
import { untilTold } from '../../shared/ask/untilTold';
import type { Request } from '../../shared/ask/useRequest';
import { showChange } from '../../shared/basics/freshness';
import { wholePart } from '../../shared/basics/numbers';
import { seenIn } from '../../shared/net/requests';
import { duringStay } from '../../shared/net/session';
import { list } from '../../shared/net/shapes';
import { changeShown, keepContents, newestContent } from '../../shared/state/contents';
import type {
  DataContent,
  Opinion,
  Poll,
  PollAnswer,
  PollPhotos,
} from '../../shared/state/records';
import { nextLine } from '../../shared/state/signals';
import { contentPage, PageContent } from '../contentPage';

/** In whole percent, cut and not rounded: they needn't add up to 100. */
export function percentOf(votes: number, all: number): number {
  return all > 0 ? wholePart((votes / all) * 100) : 0;
}

export function withVote(poll: Poll, answer: PollAnswer): Poll {
  if (poll.voted || poll.limitPoll === 'finished') return poll;
  const count = `${answer}vote` as const;
  return { ...poll, voted: answer, nbVotes: poll.nbVotes + 1, [count]: poll[count] + 1 };
}

export type PhotoNumber = 1 | 2 | 3 | 4;

export function withPhotoVote(duel: PollPhotos, photo: PhotoNumber): PollPhotos {
  if (duel.voted) return duel;
  const count = `nbVotesPhoto${photo}` as const;
  return { ...duel, voted: photo, nbVotes: duel.nbVotes + 1, [count]: duel[count] + 1 };
}

/** `value`: 1 likes it, 0 doesn't; on a bar, from 0 to 100. A reaction is given once. */
export function withReaction(opinion: Opinion, value: number): Opinion {
  if (opinion.userReact !== -1) return opinion;
  const totalReact = opinion.totalReact + 1;
  if (opinion.emoji_single) {
    return { ...opinion, userReact: value, totalReact, percent: opinion.percent + value };
  }
  const numberLiked = opinion.numberLiked + (value === 1 ? 1 : 0);
  const numberUnliked = opinion.numberUnliked + (value === 1 ? 0 : 1);
  return {
    ...opinion,
    userReact: value,
    totalReact,
    numberLiked,
    numberUnliked,
    percentLiked: percentOf(numberLiked, totalReact),
    percentUnliked: percentOf(numberUnliked, totalReact),
  };
}

/** What members give on the bar, from 0 to 100. */
export function averageOf({ percent, totalReact }: Opinion): number {
  return totalReact > 0 ? Math.min(100, wholePart(percent / totalReact)) : 0;
}

/** How the member has voted or reacted; null: not yet. */
function answerIn(content: DataContent) {
  if ('userReact' in content) return content.userReact === -1 ? null : content.userReact;
  return ('voted' in content && content.voted) || null;
}

/**
 * A vote or a reaction, and what takes it back. The content's own page tells whether it has arrived
 * without an answer, and what the member has said before on another device.
 */
export function answerTo(content: DataContent, request: Request<unknown>): Request<unknown> {
  const { typeContent, id } = content;
  const page = { ...contentPage(typeContent, id), shape: list(PageContent) };
  let wanted: ReturnType<typeof answerIn>;
  const arrival = seenIn(page, ([now]) => now && answerIn(now) === wanted);
  /** Whether the service knows an answer of theirs; then it is shown. */
  async function learn(): Promise<boolean> {
    const reply = await untilTold(page);
    const answered =
      reply.outcome === 'done' ? reply.data.filter((now) => answerIn(now) !== null) : [];
    keepContents(answered);
    return answered.length > 0;
  }
  const inItsTurn = inTurn(`answer ${typeContent} ${id}`, {
    ...request,
    arrival: { ...arrival, unsure: false },
    now() {
      request.now?.();
      wanted = answerIn(newestContent(content));
    },
    undo: () => void sendAgain(),
  });
  /** What still stands there is sent again, now that there is a line; if that breaks, on the next one. */
  async function sendAgain() {
    if ((await learn()) || answerIn(newestContent(content)) !== wanted) return;
    const lineIsBack = nextLine();
    // Its page may be loaded anew just now.
    const settle = showChange(() => changeShown(content, (now) => now));
    const reply = await inItsTurn.post!();
    settle();
    if (reply.outcome === 'done') inItsTurn.onDone?.(reply.data);
    else if (reply.outcome === 'refused') await learn();
    else await duringStay(lineIsBack).then(sendAgain);
  }
  return inItsTurn;
}

import type { PollPhotos } from '../../shared/state/records';
import type { WithOptions } from './openOptions';

/** A content as it was before the member voted or reacted. */
export function withoutAnswer<Content extends WithOptions>(content: Content): Content;
export function withoutAnswer(content: WithOptions): WithOptions {
  switch (content.typeContent) {
    case 'poll': {
      const { voted, nbVotes } = content;
      if (!voted) return content;
      const count = `${voted}vote` as const;
      return { ...content, voted: null, nbVotes: nbVotes - 1, [count]: content[count] - 1 };
    }
    case 'poll_photos': {
      const { voted, nbVotes } = content;
      if (!voted) return content;
      const count = `nbVotesPhoto${voted}` as keyof PollPhotos & `nbVotesPhoto${1 | 2 | 3 | 4}`;
      return { ...content, voted: 0, nbVotes: nbVotes - 1, [count]: content[count] - 1 };
    }
    case 'opinion': {
      const { userReact, totalReact, emoji_single } = content;
      if (userReact === -1) return content;
      const count = userReact === 1 ? 'numberLiked' : 'numberUnliked';
      const answer = emoji_single
        ? { percent: content.percent - userReact }
        : { [count]: content[count] - 1 };
      return { ...content, userReact: -1, totalReact: totalReact - 1, ...answer };
    }
    default:
      return content;
  }
}

export function hasAnswered(content: WithOptions): boolean {
  return withoutAnswer(content) !== content;
}

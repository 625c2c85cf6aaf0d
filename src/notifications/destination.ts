import type { Opening, ScreenName, ScreenParams } from '../shared/open/names';

/** A screen with what it is opened with. */
export interface Destination {
  route: ScreenName;
  params?: object;
  /** Opened anew even where the member already looks at such a screen. */
  anew?: boolean;
  /** Where they do, this one takes its place: that one doesn't know yet what has happened. */
  renews?: boolean;
}

/** Its parameters are checked here, where it is named. */
export function to<Name extends ScreenName>(
  route: Name,
  ...[params]: Opening<ScreenParams[Name]>
): Destination {
  return { route, params };
}

export const anew = (destination: Destination): Destination => ({ ...destination, anew: true });
export const renewed = (destination: Destination): Destination => ({
  ...destination,
  renews: true,
});

/** Kinds whose `target` is a reply under a comment, not a comment. */
const answers = new Set([
  'comment_answer_question_participation',
  'comment_answer_question',
  'comment_reply_all',
  'comment_reply',
  'comment_reply_poll_photos',
  'comment_reply_other_poll_photos',
  'opinion_reply',
  'opinion_reply_other',
  'answer_poll_identify',
  'answer_poll_photos_identify',
  'answer_answer_question_identify',
  'opinion_answer_identify',
  'poll_photos_answer_like',
  'opinion_answer_like',
  'poll_answer_like',
]);

interface AboutContent {
  type: string;
  typeContent: string;
  target: string;
}

/** A content, with the comment or reply that the notification speaks of. */
export function toContent({ type, typeContent, target }: AboutContent, id: string): Destination {
  const IDToShow = /^[+-]?\d+$/.test(target.trim()) ? Number(target) : 0;
  const isAnswerUnder = Number(IDToShow !== 0 && answers.has(type));
  return to('windowContent', { type: typeContent, id, IDToShow, isAnswerUnder });
}

import { isMe } from '../../shared/net/session';
import { openSheet } from '../../shared/open/openSheet';
import type {
  CommentRepost,
  DataContent,
  Opinion,
  Poll,
  PollPhotos,
  QuestionReceived,
} from '../../shared/state/records';

/** What members write: all of it has options. */
export type WithOptions = Published | QuestionReceived | CommentRepost;

/** What others can show on. */
export type Published = Poll | PollPhotos | Opinion;

/** The words of a content; empty for what isn't written. */
export function textOf(content: DataContent): string {
  if ('questions' in content) return content.questions;
  if ('question' in content) return content.question;
  return 'subject' in content ? content.subject : '';
}

/** What a member can do with a content: a long press on its card, or a tap on its own page. */
export function openContentOptions(content: WithOptions): void {
  if (content.typeContent === 'opinion' && content.ad) return;
  if (content.typeContent === 'comment_repost' && !isMe(content.idUserRepost)) return;
  openSheet('modalOptionsContent', { content });
}

/** Behind a card's repost counter. */
export function openRepostOptions(content: Published): void {
  openSheet('modalOptionsRepost', { content });
}

/** The delete mark on a card that the member has shown on. */
export function askToDeleteRepost(content: Published): void {
  openSheet('modalDeleteRepost', { content });
}

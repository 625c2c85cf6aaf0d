import { hashtagsIn } from '../../shared/media/typedTags';
import type { Read } from '../../shared/net/shapes';
import {
  changed,
  flag,
  id,
  list,
  number,
  orNull,
  record,
  text,
  textOrNull,
  twofold,
} from '../../shared/net/shapes';
import type { DataContent } from '../../shared/state/records';
import { PageContent } from '../contentPage';
import { Comment, isOnItsWay } from './comment';

/** What a content's own page tells of it beyond its card. */
const Surroundings = record({
  hashtags: list(id),
  /** Set: the member has no say here. */
  isUserAnswered: flag,
  showAds: flag,
  /** The content that this one continues, and those that continue it. */
  dataContentParentThread: orNull(PageContent),
  /** Told even where that one is gone; 0: it continues none. */
  thread_parent_id: number,
  contentsThread: list(PageContent),
  comments: list(Comment),
  nbComments: number,
  /** A question: anybody may answer, and who asked it, once that was revealed. */
  participation_status: flag,
  id_user_discovered: text,
  pseudo_discovered: text,
  profile_img_discovered: textOrNull,
});
export type Surroundings = Read<typeof Surroundings>;

interface Page {
  content: DataContent;
  about: Surroundings;
}

export interface Loaded {
  /** null: the content is gone. On further pages it isn't told again. */
  page: Page | null;
  comments: Comment[];
}

export const FirstPage = changed(list(twofold(PageContent, Surroundings)), ([first]): Loaded =>
  first
    ? { page: { content: first[0], about: first[1] }, comments: first[1].comments }
    : { page: null, comments: [] },
);

/** By the names that the service knows: what is still on its way has none yet. */
const idsOf = (shown: Comment[]) => shown.filter((row) => !isOnItsWay(row)).map(({ id }) => id);

/** Comments that aren't shown yet. */
export function nextPage(type: string, id: string, shown: Comment[], limitNBComment = 0) {
  const indexAlreadyLoaded = idsOf(shown);
  return {
    path: '/app/contents/showContent.php',
    fields: { type, id, limitNBComment, indexAlreadyLoaded, getMoreContents: 1 },
    shape: list(Comment),
    bare: true,
  };
}

/** This reply tells how it went under another name than all others. */
export const Replies = record({ status: number, answers: list(Comment) });

export const repliesPath = '/app/contents/replies/AnswersUnderShow.php';

/** All replies to a comment since this one, but for those that are shown. */
export const repliesSince = (
  type: string,
  idContent: string,
  lastReplyID: string | number,
  shown: Comment[] = [],
) => ({
  path: repliesPath,
  fields: {
    idContent,
    type,
    limitNb: -1,
    indexAlreadyLoaded: idsOf(shown),
    getAllAnswers: 1,
    lastReplyID,
  },
  shape: Replies,
  bare: true,
});

export const NextPage = changed(list(Comment), (comments): Loaded => ({ page: null, comments }));

export function authorOf(content: DataContent): string {
  return 'id_user' in content ? content.id_user : '';
}

/** The hashtags that a content names, as far as its card tells. */
export function tagsIn(content: DataContent): string[] {
  const text = {
    poll: 'questions' in content && content.questions,
    poll_photos: 'question' in content && content.question,
    opinion: 'subject' in content && content.subject,
  }[content.typeContent as string];
  return [...new Set(hashtagsIn(text || '').map((tag) => tag.slice(1)))];
}

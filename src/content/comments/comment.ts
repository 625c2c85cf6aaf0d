import { gradeMarks } from '../../shared/state/grades';
import type { Read } from '../../shared/net/shapes';
import {
  flag,
  id,
  list,
  number,
  numberOrNull,
  record,
  text,
  textOrNull,
} from '../../shared/net/shapes';
import { GifAddress } from '../../shared/net/medias';
import type { NewMessage } from '../../shared/media/unsent';
import { session } from '../../shared/net/session';
import { orAnonymous, UserLook } from '../../shared/state/records';
import { getState } from '../../shared/state/store';
import { KindOnPage } from '../contentPage';

const fields = record({
  ...UserLook.entries,
  id,
  id_user: text,
  /** The content that it stands under, and its kind. */
  idContent: text,
  typeContent: KindOnPage,
  /** The comment that a reply answers; empty for a comment itself. */
  idComment: text,
  anonymous: flag,
  isBanned: flag,
  date: text,
  answer: text,
  /** Ids of the members mentioned, in the order of the text, joined by commas. */
  identified: text,
  file: textOrNull,
  audio: textOrNull,
  gif: GifAddress,
  soundbox_id: textOrNull,
  /** The member's own reaction, 1 to 9; 0: none. */
  liked: number,
  likesTypes: list(text),
  nbLikes: number,
  edited: number,
  pinned: flag,
  reposted: flag,
  nbRepost: number,
  nbAnswers: number,
  /** It is what the page was opened for. */
  focused: flag,
  /** What it was called when it was written here, before the service gave it an id. */
  writtenAs: text,
});
/** What a member wrote under a content, or in reply to such a comment. */
export const Comment = orAnonymous(fields);
export type Comment = Read<typeof Comment>;

/** How a page's list takes a change of one of its rows. */
export type ChangeComment = (change: (now: Comment) => Comment) => void;

export function withReaction(comment: Comment, liked: number): Comment {
  const others = [...comment.likesTypes];
  const own = others.indexOf(String(comment.liked));
  if (own >= 0) others.splice(own, 1);
  return {
    ...comment,
    liked,
    likesTypes: liked ? [...others, String(liked)] : others,
    nbLikes: Math.max(0, comment.nbLikes + Number(liked > 0) - Number(comment.liked > 0)),
  };
}

export interface Rights {
  pin: boolean;
  edit: boolean;
  remove: boolean;
  report: boolean;
}

interface Under {
  typeContent: string;
  id_user: string;
  /** Who was asked, where it is a question. */
  id_else_user?: string;
}

/** What `me` may do with a comment. */
export function rightsOnComment({ id_user }: Comment, under: Under, me: string): Rights {
  const mine = id_user === me;
  const isQuestion = under.typeContent === 'question_received';
  const holdsContent = (isQuestion ? under.id_else_user : under.id_user) === me;
  return {
    pin: holdsContent && !isQuestion,
    edit: mine && !isQuestion,
    remove: mine || holdsContent,
    report: !mine,
  };
}

/** What `me` may do with a reply to that comment. */
export function rightsOnReply({ id_user }: Comment, to: Comment, me: string): Rights {
  const mine = id_user === me;
  return { pin: false, edit: mine, remove: mine || to.id_user === me, report: !mine };
}

interface Place {
  idContent: string;
  typeContent: string;
  idComment?: string;
  anonymous: boolean;
}

/** Just written here, and not with the others yet. */
export const isOnItsWay = ({ id, writtenAs }: Comment) => id === writtenAs;

/** It keeps its place in the list when it gets its id. */
export const commentKey = ({ id, writtenAs }: Comment) => writtenAs || id;

let written = 0;

/** What the member has just written, as others will see it once it is there. */
export function ownComment({ text: answer, ...added }: NewMessage, place: Place): Comment {
  const { userInfos, grade } = getState().profileUpdate;
  const { nom, name_color, profile_img, profile_outline_color, badge, hat } = userInfos;
  const id = `written-${(written += 1)}`;
  return {
    ...{ nom, name_color, profile_img, profile_outline_color, badge, hat },
    ...{ isMiss: userInfos.isMiss, isMister: userInfos.isMister },
    ...gradeMarks(grade),
    ...{ userYear: 0, isNew: false },
    idComment: '',
    ...place,
    id,
    writtenAs: id,
    id_user: session.idUserSession,
    pseudo: session.pseudoUserSession,
    date: '1s',
    answer,
    identified: '',
    file: added.photo?.uri ?? null,
    audio: added.voice?.uri ?? null,
    gif: added.gif?.url ?? null,
    soundbox_id: added.sound?.id ?? null,
    ...{ liked: 0, likesTypes: [], nbLikes: 0, edited: 0, nbRepost: 0, nbAnswers: 0 },
    ...{ isBanned: false, pinned: false, reposted: false, focused: false },
  };
}

export const HistoryEntry = record({ id: numberOrNull, oldText: text, date: text });

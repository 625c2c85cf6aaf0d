import type { SettingsCat } from './texts';
import type { Settings } from './useSettings';

export type Words = keyof (typeof SettingsCat)['FR'];

type Flag = { [Field in keyof Settings]: Settings[Field] extends boolean ? Field : never };

/** A setting that is on or off. */
export interface Flip {
  /** By which the service is told of it. */
  key: string;
  field: Flag[keyof Flag];
  label: Words;
}

interface Group {
  title: 'contents' | Words;
  flips: readonly Flip[];
}

export const notifications: readonly Group[] = [
  {
    title: 'contents',
    flips: [
      { key: 'poll_vote', field: 'userNotifPollVote', label: 'vote' },
      { key: 'content_like', field: 'userNotifContentLike', label: 'likes' },
      { key: 'answer_question', field: 'userNotifAnswerQuestion', label: 'questions' },
      { key: 'likeornot_react', field: 'userNotifLikeornotReact', label: 'reactions' },
      { key: 'poll_comment', field: 'userNotifComments', label: 'comments' },
    ],
  },
  {
    title: 'messages',
    flips: [{ key: 'private_msg', field: 'userNotifPrivateMsg', label: 'msg' }],
  },
  {
    title: 'users',
    flips: [
      { key: 'poll_create', field: 'userNotifContentCreate', label: 'newContent' },
      { key: 'user_follow', field: 'userNotifUserFollow', label: 'follows' },
    ],
  },
  { title: 'lives', flips: [{ key: 'live_start', field: 'livesStart', label: 'livesDesc' }] },
  { title: 'events', flips: [{ key: 'vuzidirizo', field: 'vuzidirizo', label: 'vuzidirizo' }] },
];

export const security: readonly Flip[] = [
  {
    key: 'questionReceivedAnonym',
    field: 'isUserWantAnonymQuestion',
    label: 'allowQuestionAno',
  },
  {
    key: 'questionReceivedExternal',
    field: 'isUserWantExternalQuestion',
    label: 'allowExternalQuestions',
  },
];

export const visibility: readonly Flip[] = [
  { key: 'numberFindDisabled', field: 'numberFindDisabled', label: 'numDesc' },
  { key: 'suggestShowed', field: 'suggestShowed', label: 'suggest' },
  { key: 'showCity', field: 'showCity', label: 'showCity' },
  { key: 'showAge', field: 'showAge', label: 'showAge' },
  { key: 'showFollows', field: 'showFollows', label: 'showFollows' },
];

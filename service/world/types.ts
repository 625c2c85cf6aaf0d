export type Grade = 'premium' | 'detective' | 'vip';

export interface Member {
  id: number;
  pseudo: string;
  name: string;
  email: string;
  phone: string;
  /** See `passwords.ts`. */
  password: string;
  /** Who vouches for them when they sign in, in the place of a password. */
  provider: 'google' | 'apple' | null;
  lang: 'FR' | 'EN';
  /** Whether the feeds hold every language; the others hold English alone. */
  allLanguages: boolean;
  sex: 'F' | 'H' | null;
  /** YYYY-MM-DD */
  birthDate: string | null;
  city: string | null;
  country: string;
  picture: string;
  bio: string;
  joined: number;
  isPrivate: boolean;
  /** The service plays them, and they are always there: nobody has ever signed in as them. */
  isPlayed: boolean;
  /** 0 member, 1 to 3 staff. */
  staff: number;
  isVerified: boolean;
  grade: Grade | null;
  title: 'miss' | 'mister' | null;
  /** -1 hides every mark. */
  badge: number | null;
  hat: number | null;
  outline: number | null;
  nameColor: string | null;
  gigs: number;
  didoRizire: number;
  badges: number[];
  hats: number[];
  outlines: number[];
  /** Content colours with the uses left. */
  colors: Map<number, number>;
  emojiPacks: number[];
  sounds: number[];
  chests: { common: number; rare: number; legendary: number; simple: number };
  follows: Set<number>;
  /** Who asked to follow this private account. */
  followRequests: Set<number>;
  /** Followers from outside the sample. */
  moreFollowers: number;
  /** Whom, and since when. */
  blocked: Map<number, number>;
  /** Blocks that no longer stand, and when they did. */
  unblocked: { id: number; since: number; until: number }[];
  masked: Set<number>;
  hashtags: Set<string>;
  favourites: Set<Content>;
  /** Contents whose notifications are off. */
  muted: Set<Content>;
  /** Numbers of the information sheets already seen. */
  popups: Set<number>;
  seenStories: Set<number>;
  /** 0 recents first, 1 for you first, 2 for you with the stories pinned. */
  feedMode: number;
  hasReviewedApp: boolean;
  referralCode: string;
  pushToken: string | null;
  /** What holds the member before the app opens. */
  gates: Gates;
}

export interface Gates {
  /** 0 none, 1 policy, 2 terms of use, 3 both. */
  terms: number;
  username: boolean;
  password: boolean;
  update: boolean;
  maintenance: boolean;
  /** Status 0 photo wanted, 2 wanted again, 3 being looked at, -1 refused. */
  verification: {
    status: number;
    type: 'card' | 'selfie';
    message: string | null;
    /** The file that was sent. */
    photo?: string;
  } | null;
  suspension: { until: string | null; reason: string } | null;
}

interface Written {
  author: number;
  anonymous: boolean;
  date: number;
  text: string;
  /** Members named in the text, in order; 0 for a name that nobody bears. */
  mentions: number[];
  /** Former texts, latest first. */
  edits: { text: string; date: number }[];
  /** By staff, from everybody but its author. */
  isHidden: boolean;
}

export interface Reply extends Written {
  id: number;
  file: string | null;
  audio: string | null;
  gif: string | null;
  sound: number | null;
  /** The reaction of each member, 1 to 9. */
  reactions: Map<number, number>;
}

export interface Comment extends Reply {
  pinned: boolean;
  replies: Reply[];
  reposts: Set<number>;
}

export type Kind = 'poll' | 'poll_photos' | 'opinion' | 'question_received' | 'comment_repost';

interface Posted extends Written {
  kind: Kind;
  /** Unique within the kind alone. */
  id: number;
  lang: 'FR' | 'EN';
  isPrivate: boolean;
  /** 0 none */
  color: number;
  hashtags: string[];
  file: string | null;
  /** How often and when last each member opened it, and the views from outside the sample. */
  views: Map<number, { times: number; last: number }>;
  moreViews: number;
  reposts: { member: number; message: string; date: number }[];
  moreReposts: number;
  /** Oldest first. */
  comments: Comment[];
  isTrend: boolean;
  isPromoted: boolean;
  /** By staff, for everybody. */
  isPinned: boolean;
  /** By the author, on their profile. */
  isPinnedToProfile: boolean;
  /** The content that this one continues. */
  parent: Content | null;
}

/** `votes` holds what each member chose, `moreVotes` counts those from outside the sample. */
interface Voted extends Posted {
  votes: Map<number, number>;
  moreVotes: number[];
}

/** Answers are numbered from 1; `moreVotes[0]` belongs to answer 1. */
export interface Poll extends Voted {
  kind: 'poll';
  answers: string[];
  ends: number | null;
  isTop: boolean;
}

export interface Duel extends Voted {
  kind: 'poll_photos';
  photos: string[];
}

/** Liked (1) or not (0), or given a value on a bar; `moreVotes` is [not liked, liked] or [how many, sum]. */
export interface Opinion extends Voted {
  kind: 'opinion';
  pack: number;
  /** The emoji of the bar; null for a pair of emojis. */
  bar: string | null;
  audio: string | null;
  gif: string | null;
}

/** The author asked, the receiver answers. */
export interface Question extends Posted {
  kind: 'question_received';
  receiver: number;
  answer: string | null;
  /** Whether anybody may answer below. */
  isOpen: boolean;
  /** Who paid to see the anonymous author. */
  revealedTo: Set<number>;
}

interface CommentRepost extends Posted {
  kind: 'comment_repost';
  comment: Comment;
  under: Content;
}

export type Content = Poll | Duel | Opinion | Question | CommentRepost;

export interface Story {
  id: number;
  author: number;
  date: number;
  photo: string;
  fromLibrary: boolean;
  muted: boolean;
  music: { preview_url?: string } | null;
  texts: unknown[];
  gifs: unknown[];
  poll: {
    /** Where its author left it on the picture. */
    style: unknown;
    question: string;
    answers: [string, string];
    votes: Map<number, number>;
  } | null;
  viewers: Set<number>;
}

export interface Message {
  id: number;
  from: number;
  to: number;
  type: MessageKind;
  /** What was written, a file, or what else the kind is about: "poll=57". */
  text: string;
  /** What was written with a share; whether a call was answered; how a photo to be seen once stands. */
  param: string | null;
  date: number;
  isRead: boolean;
  reaction: string | null;
  /** The message that this one answers. */
  answered: Message | null;
  /** The story that it answers; 0 for none. */
  story: number;
  /** Who of the staff wrote it in the service's name. */
  staff: string | null;
}

export type MessageKind =
  | 'text'
  | 'image'
  | 'gif'
  | 'video'
  | 'audio'
  | 'content'
  | 'profile'
  | 'call'
  | 'poll_duo'
  | 'live_photo';

export interface Notice {
  id: number;
  to: number;
  type: string;
  /** 0 when the sender stays hidden. */
  from: number;
  /** What it is about: a content, or the id of something else. */
  about: Content | number;
  /** A comment or reply to bring forward. */
  target: number;
  subject: string;
  extra: string;
  /** Who did the same before, the latest first, and how many more of whom nothing else is known. */
  earlier: number[];
  others: number;
  isRead: boolean;
  date: number;
}

export interface Group {
  id: number;
  title: string;
  description: string;
  icon: string;
  /** Asks before letting somebody in. */
  isClosed: boolean;
  score: number;
  owner: number;
  /** 0 member, 1 moderator, 2 owner. */
  members: Map<number, number>;
  requests: Set<number>;
  /** Oldest first. */
  messages: GroupMessage[];
  /** The last message that each member has read. */
  read: Map<number, number>;
  /** Who wants no notifications. */
  muted: Set<number>;
  /** What sample members say when somebody writes. */
  answers: string[];
}

export interface GroupMessage {
  id: number;
  author: number;
  type: string;
  /** Words, or the name of a file. */
  text: string;
  date: number;
}

/** A quiz or blind test made by a member. */
export interface CommunityGame {
  id: number;
  kind: 'quizz' | 'blindtest';
  author: number;
  title: string;
  icon: string;
  category: string;
  /** Five signs that lead there. */
  code: string;
  /** It is reached by its code alone. */
  isPrivate: boolean;
  questions: GameQuestion[];
  /** Newest first: who played, and what they reached. */
  parties: { date: number; players: { id: number; good: number; points: number }[] }[];
}

export interface GameQuestion {
  id: number;
  /** Empty in a blind test. */
  question: string;
  picture: string | null;
  answers: readonly string[];
  /** The place of the right one, from 1. */
  good: number;
  /** The number of a song in the catalogue; 0 in a quiz. */
  song: number;
  /** The file of a song that its author has sent instead. */
  sound?: string;
}

import { DAY } from '../time';
import { hashtagsIn, mentionsIn } from './texts';
import type { Comment, Gates, Kind, Member, Message, Reply } from './types';
import type { World } from './world';

/**
 * A text with the members and hashtags that it names. Who is apart from its author can't be named, unless
 * the author hides: a name that leads nowhere would tell who they are.
 */
export function wordsOf(world: World, author: number, text: string, anonymous = false) {
  const names = mentionsIn(text).map((name) => name.toLowerCase());
  /** A full stop belongs to a name, or ends the sentence. */
  const withoutStop = (name: string) => name.replace(/(?<!\.)\.+$/, '');
  const wanted = new Set([...names, ...names.map(withoutStop)]);
  const named = new Map<string, number>();
  // One walk through the members, however many names there are.
  for (const member of wanted.size ? world.members.values() : []) {
    const name = member.pseudo.toLowerCase();
    if (!wanted.has(name) || (!anonymous && world.areApart(member, author))) continue;
    named.set(name, member.id);
  }
  return {
    text,
    mentions: names.map((name) => named.get(name) ?? named.get(withoutStop(name)) ?? 0),
    hashtags: hashtagsIn(text),
  };
}

/** An account as it is on its first day. */
export function newMember(id: number, pseudo: string, password: string): Member {
  return {
    id,
    pseudo,
    name: pseudo,
    email: '',
    phone: '',
    password,
    provider: null,
    lang: 'FR',
    allLanguages: false,
    sex: null,
    birthDate: null,
    city: null,
    country: 'FR',
    picture: 'default.png',
    bio: '',
    joined: Date.now(),
    isPrivate: false,
    isPlayed: false,
    staff: 0,
    isVerified: false,
    grade: null,
    title: null,
    badge: null,
    hat: null,
    outline: null,
    nameColor: null,
    gigs: 100,
    didoRizire: 0,
    badges: [],
    hats: [],
    outlines: [],
    colors: new Map(),
    emojiPacks: [],
    sounds: [],
    chests: { common: 1, rare: 0, legendary: 0, simple: 0 },
    follows: new Set(),
    followRequests: new Set(),
    moreFollowers: 0,
    blocked: new Map(),
    unblocked: [],
    masked: new Set(),
    hashtags: new Set(),
    favourites: new Set(),
    muted: new Set(),
    popups: new Set(),
    seenStories: new Set(),
    feedMode: 1,
    hasReviewedApp: false,
    referralCode: `RZ${String(id).padStart(6, '0')}`,
    pushToken: null,
    gates: openGates(),
  };
}

/** They have done nothing yet, whatever the sample tells of everybody else. */
export const isNewcomer = ({ joined }: Member): boolean => Date.now() - joined < DAY;

/** Nothing stands between the member and the app. */
export function openGates(): Gates {
  return {
    terms: 0,
    username: false,
    password: false,
    update: false,
    maintenance: false,
    verification: null,
    suspension: null,
  };
}

/** Ids of questions have been counting for longer. */
const firstIds: Partial<Record<Kind, number>> = { question_received: 125_400 };

/** What everything posted has, to be completed by its kind. */
export function newPost(world: World, kind: Kind, author: number, text: string, anonymous = false) {
  return {
    id: world.nextId(kind, firstIds[kind]),
    author,
    ...wordsOf(world, author, text, anonymous),
    anonymous,
    date: Date.now(),
    edits: [],
    lang: world.members.get(author)?.lang ?? 'FR',
    isPrivate: false,
    color: 0,
    file: null as string | null,
    views: new Map<number, { times: number; last: number }>(),
    moreViews: 0,
    reposts: [],
    moreReposts: 0,
    comments: [] as Comment[],
    isTrend: false,
    isPromoted: false,
    isPinned: false,
    isHidden: false,
    isPinnedToProfile: false,
    parent: null,
  };
}

export function newReply(world: World, author: number, text: string, anonymous = false): Reply {
  return {
    // Comments and replies are asked for by one field.
    id: world.nextId('comment'),
    author,
    ...wordsOf(world, author, text, anonymous),
    anonymous,
    date: Date.now(),
    edits: [],
    isHidden: false,
    file: null,
    audio: null,
    gif: null,
    sound: null,
    reactions: new Map(),
  };
}

export function newComment(world: World, author: number, text: string, anonymous = false): Comment {
  return {
    ...newReply(world, author, text, anonymous),
    pinned: false,
    replies: [],
    reposts: new Set(),
  };
}

/** A private message just written. */
export function newMessage(
  world: World,
  message: Pick<Message, 'from' | 'to' | 'type' | 'text'> & Partial<Message>,
): Message {
  return {
    id: world.nextId('message'),
    param: null,
    date: Date.now(),
    isRead: false,
    reaction: null,
    answered: null,
    story: 0,
    staff: null,
    ...message,
  };
}

/*
 * Builds the two feeds of the home page from the contents a member may read, less those of
 * shadow-banned authors. The latest feed is a plain filtered slice, with a tip on its first page.
 * The other sorts contents into queues by kind, deals them out along a fixed pattern and slips one
 * insert among them. Nothing is remembered between requests: the lists of shown ids sent by the
 * app decide both what is left and which page this is.
 */
import type { Call, Feature } from '../feature';
import { keyOf, showContent, showReposted } from '../records/contents';
import { hashtagRecord, trends } from '../records/hashtags';
import { readableContents } from '../records/readable';
import { groupCard } from '../records/groups';
import { gameCard } from '../records/social';
import { suggestions } from '../records/suggestions';
import { isShadowBanned } from '../staff/files';
import { today } from '../time';
import type { Content, Kind } from '../world/types';

/**
 * Matches the sixteen places of `mix`. One of them is for a repost, which is why forYou() counts
 * fifteen per page.
 */
const PAGE = 16;

/** The order in which kinds follow each other, so that no screen is made of one kind. */
const mix: Kind[] = [
  'poll',
  'poll',
  'poll_photos',
  'opinion',
  'opinion',
  'poll',
  'question_received',
  'poll',
  'opinion',
  'comment_repost',
  'poll',
  'poll_photos',
  'opinion',
  'poll',
  'opinion',
  'question_received',
];

/** The two feeds of the home page. */
export const feed: Feature = {
  members: {
    '/app/contents/recommendedContents.php': forYou,
    '/app/contents/forYouContents.php': forYou,

    '/app/contents/lastContents.php'(call) {
      const { fields } = call;
      const shown = new Set(fields.list('indexAlreadyLoaded'));
      const lastContents = publicContents(call)
        .filter((content) => content.kind !== 'comment_repost' && !shown.has(keyOf(content)))
        .slice(0, fields.number('toShow') || 20)
        .map((content) => showContent(content, call));
      // Once the app has contents to report, it is past the first page and gets no tip.
      return { statusCode: 1, lastContents, tricks: shown.size ? null : tipOfTheDay(call) };
    },
  },
};

/** Of whoever is shadow-banned the feeds show nothing to others. */
const publicContents = (call: Call) =>
  readableContents(call).filter(
    ({ author }) => author === call.member.id || !isShadowBanned(call.world, author),
  );

/** A bare list. Its inserts are the contents' neighbours, not counted among them. */
function forYou(call: Call) {
  const { fields } = call;
  // Ids are compared within their own kind. Reposts get an empty set because no list of them is
  // sent.
  const shown: Record<Kind, Set<string>> = {
    poll: new Set(fields.list('indexAlreadyLoadedPoll')),
    poll_photos: new Set(fields.list('indexAlreadyLoadedPollPhotos')),
    opinion: new Set(fields.list('indexAlreadyLoadedOpinion')),
    question_received: new Set(fields.list('indexAlreadyLoadedReceivedQuestions')),
    comment_repost: new Set(),
  };
  const count = Object.values(shown).reduce((sum, ids) => sum + ids.size, 0);
  const left = publicContents(call).filter(({ kind, id }) => !shown[kind].has(String(id)));
  // The page number is guessed from what is shown, fifteen to a page without its repost: 30 shown
  // gives 2. Rounding absorbs small gaps, as 29 / 15 also gives 2.
  const page = Math.round(count / (PAGE - 1));
  // The app doesn't say which reposted comments it has: each page takes its own.
  const reposts = left.filter(({ kind }) => kind === 'comment_repost').slice(page);
  const rest = left.filter(({ kind }) => kind !== 'comment_repost');
  // Reposts alone don't keep the feed going; an empty list is returned even if some are left.
  if (!rest.length) return [];
  const cards: unknown[] = blend([...rest, ...reposts]).map((content) =>
    showReposted(content, call),
  );
  // The insert comes after the sixth content, or at the end of a shorter page. It is added after
  // blend(), so it takes no content's place.
  cards.splice(6, 0, ...inserts(call, page));
  return cards;
}

/**
 * Each queue keeps the order in which its contents came, so mixing changes the order between kinds
 * but not within one.
 */
function blend(contents: Content[]): Content[] {
  const page: Content[] = [];
  const queues = new Map<Kind, Content[]>();
  for (const content of contents) {
    const queue = queues.get(content.kind);
    if (queue) queue.push(content);
    else queues.set(content.kind, [content]);
  }
  for (const kind of mix) {
    // A kind that has run out gives its place to a poll; if there is none either, the place is
    // skipped.
    const next = queues.get(kind)?.shift() ?? queues.get('poll')?.shift();
    if (next) page.push(next);
  }
  // Near the end some kinds have run out: what is left fills the page.
  const rest = [...queues.entries()].flatMap(([kind, left]) =>
    kind === 'comment_repost' ? [] : left,
  );
  // Leftover reposts were kept out of this filling, so a page holds at most one, as forYou()
  // expects when it skips one per page.
  return [...page, ...rest.slice(0, PAGE - page.length)];
}

/** One invitation a page, another each time. */
function inserts(call: Call, page: number): unknown[] {
  const { fields, member, world } = call;
  // Finds the first item the app hasn't shown, or undefined when all have been.
  const fresh = <Item extends { id: number }>(items: Item[], field: string) => {
    const shown = fields.list(field);
    return items.find(({ id }) => !shown.includes(String(id)));
  };
  const isMet = (id: number) => !world.areApart(member, id);
  const groups = [...world.groups.values()].filter(({ owner }) => isMet(owner));
  const group = fresh(groups, 'indexAlreadyLoadedGroups');
  const kind = (name: string) =>
    world.games.filter((game) => game.kind === name && isMet(game.author));
  const quiz = fresh(kind('quizz'), 'indexAlreadyLoadedQuizz');
  const blindtest = fresh(kind('blindtest'), 'indexAlreadyLoadedBTest');
  // Kept as functions so that only the chosen one does its work. Page 7 gives 7 % 5 = 2, a group.
  // If no fresh group is left, the page goes without an insert instead of trying the next choice.
  const choices = [
    () => hashtagsTrends(call, page),
    () => userSuggest(call, page),
    () => group && groupCard(group, call),
    () => quiz && gameCard(quiz, call),
    () => blindtest && gameCard(blindtest, call),
  ];
  const insert = choices[page % choices.length]!();
  return insert ? [insert] : [];
}

/**
 * The page number in `index` keeps this card apart from the same kind of card on a later page.
 */
const hashtagsTrends = (call: Call, page: number) => ({
  id: page + 1,
  index: `hashtagsTrends-${page}`,
  typeContent: 'hashtagsTrends',
  hashtags: trends(call.world)
    .slice(0, 12)
    .map((tag) => hashtagRecord(tag, call)),
});

const userSuggest = (call: Call, page: number) => ({
  id: page + 1,
  index: `userSuggest-${page}`,
  typeContent: 'userSuggest',
  dataUsers: suggestions(call).slice(0, 12),
});

const tips: { id: number; fr: [string, string, string]; en: [string, string, string] }[] = [
  {
    id: 23,
    fr: ['Les sondages du moment', 'Ceux dont tout le monde parle, au même endroit.', 'Explorer'],
    en: ['Polls of the moment', 'The ones everybody talks about, in one place.', 'Explore'],
  },
  {
    id: 17,
    fr: ['Change d’ambiance', 'Clair, violet ou sombre : touche une couleur pour essayer.', ''],
    en: ['Change the mood', 'Light, purple or dark: touch a colour to try it.', ''],
  },
  {
    id: 16,
    fr: [
      'Trouve ta bande',
      'Il y a un groupe pour tout, même pour les pergolas.',
      'Voir les groupes',
    ],
    en: ['Find your people', 'There is a group for everything, even pergolas.', 'See the groups'],
  },
  {
    id: 18,
    fr: ['Présente-toi', 'Une petite bio et on te trouve plus vite.', 'Écrire ma bio'],
    en: ['Say who you are', 'A short bio and people find you sooner.', 'Write my bio'],
  },
];

function tipOfTheDay({ member }: Call) {
  // The tip depends only on today(), so it is the same for all members: with four tips, a value of
  // 10 picks place 2, the third. Any language but 'FR' gets the English words.
  const { id, fr, en } = tips[today() % tips.length]!;
  const [trickName, trickDesc, trickBtn] = member.lang === 'FR' ? fr : en;
  return {
    id,
    index: `trick-${id}`,
    typeContent: 'trick',
    trickID: id,
    trickName,
    trickDesc,
    trickBtn,
  };
}

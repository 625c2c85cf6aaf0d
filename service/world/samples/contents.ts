import { barEmojis } from '../catalogues';
import { newPost } from '../create';
import type { Luck } from '../random';
import { marksOf, paragraphs } from '../texts';
import type { Content, Kind, Member, Question } from '../types';
import type { World } from '../world';
import { emojiFile } from '../../drawings';
import { DAY, MINUTE } from '../../time';
import { addChatter, readComments } from './comments';

/** The sample members by key, and the draws. */
export interface Cast {
  world: World;
  luck: Luck;
  byKey: Map<string, Member>;
  everybody: Member[];
}

/** Fills the world with what its members posted, up to six weeks ago. */
export function addContents(cast: Cast): void {
  addPolls(cast);
  addDuels(cast);
  addOpinions(cast);
  addQuestions(cast);
  const { world, luck, everybody } = cast;
  for (const content of world.contents) {
    if (content.kind === 'question_received' && !content.answer) continue;
    addChatter(cast, content);
    for (const reader of luck.some(everybody, luck.between(3, 30))) {
      const last = Math.round(content.date + (Date.now() - content.date) * luck.next());
      content.views.set(reader.id, { times: luck.between(1, 4), last });
    }
    if (luck.chance(0.25)) repost(cast, content);
  }
  addCommentReposts(cast);
  world.contents.sort((one, other) => other.date - one.date);
}

function addPolls(cast: Cast): void {
  const { world, luck } = cast;
  everyPost('polls.txt', 12, (lines, date) => {
    const rows = lines.filter((line) => line.startsWith('- ')).map((line) => line.slice(2));
    const shares = rows.map((row) => Number(/\d+$/.exec(row)![0]));
    const { marks, posted } = post(cast, 'poll', lines, date);
    const crowd = sizeOfCrowd(luck, date, 'trend' in marks || 'top' in marks);
    world.contents.push({
      ...posted,
      kind: 'poll',
      answers: rows.map((row) => row.replace(/ \d+$/, '')),
      votes: someVotes(cast, shares, posted.author, marks),
      moreVotes: shares.map((share) => Math.round((share * crowd) / 100)),
      ends: 'ended' in marks ? date + DAY : marks.ends ? Date.now() + 2 * DAY : null,
      isTop: 'top' in marks,
    });
  });
}

function addDuels(cast: Cast): void {
  const { world, luck } = cast;
  everyPost('duels.txt', 34, (lines, date) => {
    const { marks, posted } = post(cast, 'poll_photos', lines, date);
    const photos = marks.photos!.split(',').map(picture);
    const shares = photos.map(() => luck.between(20, 80));
    const crowd = sizeOfCrowd(luck, date, false);
    const sum = shares.reduce((total, share) => total + share, 0);
    world.contents.push({
      ...posted,
      kind: 'poll_photos',
      photos,
      votes: someVotes(cast, shares, posted.author, marks),
      moreVotes: shares.map((share) => Math.round((share * crowd) / sum)),
    });
  });
}

function addOpinions(cast: Cast): void {
  const { world, luck } = cast;
  everyPost('opinions.txt', 21, (lines, date, index) => {
    const { marks, posted } = post(cast, 'opinion', lines, date);
    const crowd = sizeOfCrowd(luck, date, 'trend' in marks);
    const share = luck.between(48, 94);
    const votes = someVotes(cast, [100 - share, share], posted.author, marks);
    world.contents.push({
      ...posted,
      kind: 'opinion',
      pack: Number(marks.pack ?? 0),
      bar: marks.bar ? barEmojis[Number(marks.bar)]! : null,
      audio: marks.voice ? `voice-${index + 1}-${marks.voice}.wav` : null,
      gif: null,
      votes: new Map(
        [...votes].map(([id, vote]) => [id, marks.bar ? luck.between(35, 100) : vote - 1]),
      ),
      moreVotes: marks.bar
        ? [crowd, crowd * share]
        : [Math.round((crowd * (100 - share)) / 100), Math.round((crowd * share) / 100)],
    });
  });
}

/** Under an answered question the received ones wait in their order. */
function addQuestions(cast: Cast): void {
  const { world, byKey, luck } = cast;
  everyPost('questions.txt', 55, (lines, date) => {
    const receiver = byKey.get(lines[0]!.split(' ')[1]!)!.id;
    const answer = lines.find((line) => line.startsWith('= '))?.slice(2) ?? null;
    const { posted } = post(cast, 'question_received', lines, date);
    const question: Question = {
      ...posted,
      kind: 'question_received',
      date: answer ? date : Date.now() - luck.between(20, 3000) * MINUTE,
      receiver,
      answer,
      isOpen: true,
      revealedTo: new Set(),
    };
    world.contents.push(question);
  });
}

/** Some comments were too good to stay where they were. */
function addCommentReposts(cast: Cast): void {
  const { world, luck, everybody } = cast;
  const words = [
    'je l’encadre dans le salon',
    'meilleur commentaire de la semaine',
    'je respire plus 😭',
    'il fallait que tout le monde le lise',
    'voilà, on peut fermer l’appli',
    'cette personne mérite une médaille',
  ];
  const told = [...world.comments.values()].filter(
    ({ comment, under }) =>
      under.kind !== 'question_received' && comment.replies.length > 0 && !comment.anonymous,
  );
  for (const { comment, under } of luck.some(told, 18)) {
    const author = luck.pick(everybody);
    comment.reposts.add(author.id);
    world.contents.push({
      ...newPost(world, 'comment_repost', author.id, luck.pick(words)),
      kind: 'comment_repost',
      date: Math.round(comment.date + (Date.now() - comment.date) * (0.1 + luck.next() * 0.7)),
      comment,
      under,
    });
  }
}

/** Newest first, close together today and sparser the further back. */
function everyPost(
  file: string,
  latest: number,
  add: (lines: string[], date: number, index: number) => void,
): void {
  const posts = paragraphs(file);
  posts.forEach((lines, index) => {
    const age = latest * MINUTE + 42 * DAY * (index / posts.length) ** 2;
    add(lines, Math.round(Date.now() - age), index);
  });
}

function post(cast: Cast, kind: Kind, lines: string[], date: number) {
  const { world, byKey, luck } = cast;
  const [key = '', ...words] = lines[0]!.split(' ');
  const marks = marksOf(words);
  const text = lines[1]!.replace(/@(\w+)/g, (name, known: string) => {
    const member = byKey.get(known);
    return member ? `@${member.pseudo}` : name;
  });
  const posted = {
    ...newPost(world, kind, byKey.get(key)!.id, text),
    date,
    anonymous: 'anonymous' in marks,
    lang: 'en' in marks ? ('EN' as const) : ('FR' as const),
    color: Number(marks.color ?? 0),
    file: marks.image
      ? `image-${picture(marks.image)}`
      : marks.film
        ? `film:${marks.film}.mp4`
        : null,
    moreViews: luck.between(300, 9000),
    moreReposts: luck.chance(0.6) ? luck.between(0, 40) : 0,
    isTrend: 'trend' in marks,
    edits: 'edited' in marks ? [{ text: `${text.slice(0, -1)}…`, date: date + 5 * MINUTE }] : [],
  };
  for (const comment of readComments(cast, lines, date)) posted.comments.push(comment);
  return { marks, posted };
}

/** A place of `media/places` or an emoji. */
const picture = (name: string) => (/^\w+$/.test(name) ? `${name}.svg` : emojiFile(name));

/** How many people from outside the sample answered: more when it has been there longer. */
function sizeOfCrowd(luck: Luck, date: number, isKnown: boolean): number {
  const hours = (Date.now() - date) / (60 * MINUTE);
  return Math.round((isKnown ? 1150 : 30) + luck.next() ** 2 * 900 * Math.min(hours, 6));
}

/** Members answer by the shares of the answers; the mark "camille=1" says what one of them chose. */
function someVotes(
  cast: Cast,
  shares: number[],
  author: number,
  marks: Record<string, string | undefined>,
): Map<number, number> {
  const votes = new Map<number, number>();
  const sum = shares.reduce((total, share) => total + share, 0);
  for (const member of cast.everybody) {
    if (member.id === author || !cast.luck.chance(isPlayed(member) ? 0.2 : 0.5)) continue;
    let left = cast.luck.next() * sum;
    const answer = shares.findIndex((share) => (left -= share) < 0);
    votes.set(member.id, answer + 1);
  }
  for (const [key, answer] of Object.entries(marks)) {
    const member = cast.byKey.get(key);
    if (member) votes.set(member.id, Number(answer));
  }
  return votes;
}

/** Somebody may sign in as them: most is still open for them to answer. */
const isPlayed = (member: Member) => ['camille', 'hugo', 'nora'].includes(member.pseudo);

function repost(cast: Cast, content: Content): void {
  const { luck, everybody } = cast;
  const member = luck.pick(everybody).id;
  if (member === content.author || content.anonymous) return;
  const message = luck.pick([
    '',
    '',
    'je pose ça là',
    'VOTEZ',
    'important !!',
    'ma question du jour',
  ]);
  content.reposts.push({ member, message, date: content.date + luck.between(5, 300) * MINUTE });
}

import { MINUTE } from '../time';
import { newComment, newMessage, newPost, newReply } from '../world/create';
import { perWorld } from '../world/perWorld';
import { Luck } from '../world/random';
import type { Content, Member } from '../world/types';
import type { World } from '../world/world';
import { SERVICE_ID } from '../world/world';
import { crowd } from './cases';
import { catchWord, caught } from './contents';
import { fileOf } from './files';
import { fileReport, reports, thingOf } from './reported';

const rude = [
  'Toi de toute façon personne t’a demandé ton avis, retourne pleurer ailleurs',
  'Franchement désinstalle, tu fais pitié à tout le monde',
  'Qui a une photo de elle ? Envoyez en privé',
  'T’es vraiment un clown, assume',
  'Votez tous contre lui qu’il comprenne',
  'J’ai créé un deuxième compte rien que pour te le redire',
];
const caughtTexts = [
  'Gagne 500 € par jour depuis ton canapé, écris-moi',
  'Donne-moi ton adresse, on va s’expliquer',
  'Sale gosse, va voir ailleurs',
  'Doro gratuits ici, ça marche vraiment',
];
const reasons = ['Insulte', 'Harcèlement', 'Inapproprié', 'Spam', 'Sexuel', 'Fake', 'Il insiste'];

interface Making {
  world: World;
  luck: Luck;
  author: Member;
  text: string;
}

const comment =
  (kind: string) =>
  ({ world, luck, author, text }: Making) => {
    const written = newComment(world, author.id, text);
    world.addComment(luck.pick(world.contents.filter((each) => each.kind === kind)), written);
    return written.id;
  };
const posted = (kind: 'poll' | 'poll_photos' | 'opinion') => (making: Making) =>
  post(making, kind).id;

/** How something of each kind comes about that members report; it gives its id. */
const reported: [kind: string, make: (making: Making) => number][] = [
  ['poll_comment', comment('poll')],
  [
    'msg',
    ({ world, author, text }) => {
      const message = { from: author.id, to: crowd(world)[0]!.id, type: 'text', text } as const;
      return world.messages[world.messages.push(newMessage(world, message)) - 1]!.id;
    },
  ],
  ['opinion', posted('opinion')],
  ['profile', ({ author }) => author.id],
  ['opinion_comment', comment('opinion')],
  [
    'story',
    ({ world, luck, text }) => {
      const story = luck.pick(world.stories);
      story.texts = [{ id: 1, text, color: 'rgb(255,255,255)', backgroundColorText: true }];
      return story.id;
    },
  ],
  ['poll', posted('poll')],
  [
    'poll_reply',
    ({ world, luck, author, text }) => {
      const reply = newReply(world, author.id, text);
      const polls = [...world.comments.values()].filter(({ under }) => under.kind === 'poll');
      world.addReply(luck.pick(polls).comment, reply);
      return reply.id;
    },
  ],
  ['group', ({ world, luck }) => luck.pick([...world.groups.keys()])],
  ['poll_photos', posted('poll_photos')],
  ['quizz', ({ world, luck }) => luck.pick(world.games.filter((game) => game.kind === 'quizz')).id],
];

/** Contents and reports that wait for the staff; made when they first look. */
export const openContents = perWorld((world): true => {
  const luck = new Luck(31);
  const all = crowd(world);
  const making = (place: number, texts: string[]) => ({
    world,
    luck,
    author: all[place % all.length]!,
    text: texts[place % texts.length]!,
  });
  for (let place = 0; place < 24; place += 1) {
    const kind = (['opinion', 'poll', 'opinion', 'poll_photos'] as const)[place % 4]!;
    catchWord(world, post(making(100 + place, caughtTexts), kind));
  }
  fileOf(world, all[3]!).pin = { by: 'nora', text: 'déjà averti deux fois', date: Date.now() };
  for (let place = 90; place > 0; place -= 1) {
    const [kind, make] = reported[place % reported.length]!;
    // A few are reported time and again.
    const made = making(place % 3 ? place : 3, rude);
    const object = make(made);
    const isAuto = kind === 'msg' && luck.chance(0.4);
    fileReport(world, {
      author: isAuto ? SERVICE_ID : luck.pick(all).id,
      about: thingOf(world, kind, object)?.author ?? made.author.id,
      kind,
      object,
      reason: isAuto ? 'Lien envoyé à 42 membres' : luck.pick(reasons),
      date: Date.now() - place * 7 * MINUTE,
      isAuto,
      treated: place > 66 ? { by: luck.pick(['nora', 'kenza.dev']), action: 'deleteOnly' } : null,
    });
  }
  // Members may have reported something before.
  reports(world).sort((one, other) => other.date - one.date);
  return true;
});

/** Older than whatever the feeds begin with. */
function post({ world, author, text }: Making, kind: 'poll' | 'poll_photos' | 'opinion'): Content {
  const common = {
    ...newPost(world, kind, author.id, text),
    date: world.contents.at(-1)!.date - MINUTE,
    votes: new Map<number, number>(),
    moreVotes: [0, 0],
  };
  const content: Content =
    kind === 'poll'
      ? { ...common, kind, answers: ['Oui', 'Non'], ends: null, isTop: false }
      : kind === 'poll_photos'
        ? { ...common, kind, photos: ['beach.svg', 'city.svg'] }
        : { ...common, kind, pack: 0, bar: null, audio: null, gif: null };
  world.contents.push(content);
  return content;
}

/** Contents that a word keeps hidden until somebody decides. */
export function caughtNow(world: World) {
  openContents(world);
  return world.contents.filter((content) => caught(world).has(content));
}

import { today } from '../time';

/** Badges, hats, outlines and colours that members wear, win and buy. Rarity: 1 common, 2 rare, 3 legendary. */

export interface Wearable {
  id: number;
  name: string;
  icon: string;
  rarity: number;
}

/** Drawn in `assets/medias/users/`. */
const wearable = (
  [drawing, name, rarity]: readonly [string, string, number],
  index: number,
): Wearable => ({ id: index + 1, name, icon: `${drawing}.svg`, rarity });

export const badges = (
  [
    ['fire', 'En feu', 1],
    ['heart', 'Coup de cœur', 1],
    ['music', 'Mélomane', 1],
    ['pizza', 'Part de pizza', 1],
    ['rocket', 'Fusée', 1],
    ['snowflake', 'Flocon', 1],
    ['cat', 'Humain de chat', 1],
    ['clover', 'Trèfle', 1],
    ['gamepad', 'Manette d’or', 2],
    ['ghost', 'Fantôme', 2],
    ['brain', 'Tête pleine', 2],
    ['night', 'Oiseau de nuit', 2],
    ['panda', 'Panda', 2],
    ['cool', 'Trop cool', 2],
    ['mind', 'Grand cœur', 3],
    ['diamond', 'Diamant', 3],
  ] as const
).map(wearable);

export const hats = (
  [
    ['cap', 'Casquette', 1],
    ['cowboy', 'Chapeau de cow-boy', 1],
    ['catEars', 'Oreilles de chat', 1],
    ['graduate', 'Chapeau de diplômé', 1],
    ['flowers', 'Couronne de fleurs', 1],
    ['beanie', 'Bonnet', 1],
    ['topHat', 'Haut-de-forme', 2],
    ['chef', 'Toque de chef', 2],
    ['party', 'Chapeau de fête', 2],
    ['santa', 'Bonnet de Noël', 2],
    ['crown', 'Couronne', 3],
    ['wizard', 'Chapeau de sorcier', 3],
    ['pirate', 'Tricorne', 3],
  ] as const
).map(wearable);

export interface Outline {
  id: number;
  /** The ring's first colour, or the file of a moving ring. */
  value1: string;
  value2: string;
  rarity: number;
}

const rings = [
  'f90066-40005d 00b4db-3f51f5 ffb300-ff3d7f 11998e-38ef7d 7f00ff-e100ff ff512f-f09819',
  '2193b0-6dd5ed cc2b5e-753a88 56ab2f-a8e063 373b44-4286f4 ee9ca7-b06ab3 00c6ff-0072ff',
  'f7971e-ffd200 654ea3-eaafc8 0f2027-2c5364 c31432-240b36 ff6e7f-bfe9ff fdfc47-24fe41',
  '12c2e9-f64f59 8e2de2-4a00e0 f953c6-b91d73 1a2980-26d0ce ff416c-ff4b2b 4568dc-b06ab3',
  'dce35b-45b649 c0392b-8e44ad 02aab0-00cdac da22ff-9733ee 348f50-56b4d3 ff5f6d-ffc371',
  '36d1dc-5b86e5 cb356b-bd3f32 3a1c71-ffaf7b 283c86-45a247 ef3b36-ffffff e96443-904e95',
  '00d2ff-3a7bd5 d3959b-bfe6ba ff0084-33001b 780206-061161 ffe000-799f0c 00416a-e4e5e6',
];
const movingRings = ['gif-aurore.svg', 'gif-lagon.svg', 'gif-braise.svg'];

/** An outline's place in the list is its id. Place 0 is no outline, the last one is the staff's. */
export const outlines: ('white' | Outline)[] = [
  'white',
  ...rings
    .join(' ')
    .split(' ')
    .map((pair, index) => {
      const [value1, value2] = pair.split('-').map((color) => `#${color}`) as [string, string];
      return { id: index + 1, value1, value2, rarity: 1 + (index % 3) };
    }),
  ...movingRings.map((file, index) => ({
    id: index + 43,
    value1: file,
    value2: '#ff5fa2',
    rarity: 4,
  })),
  { id: 46, value1: '#7474bf', value2: '#348ac7', rarity: 3 },
  { id: 47, value1: '#ffd200', value2: '#f90066', rarity: 3 },
];

const contentHues = [
  '#7f0085 #0a7ea4 #c2185b #00897b #d84315 #5e35b1 #2e7d32 #ad1457 #0277bd #ef6c00',
  '#6a1b9a #00838f #c62828 #558b2f #4527a0 #d81b60 #1565c0 #b8590b #00796b #8e24aa',
  '#e53935 #3949ab #43a047 #f4511e #039be5 #9c27b0 #7cb342 #ec407a #00acc1 #5c6bc0',
  '#fb8c00 #26a69a #ab47bc #ef5350 #42a5f5 #66bb6a #a1467e #c99700 #8d6e63 #607d8b',
];

/** Colours of contents by id. 0 is the text's own colour, 37 belongs to top polls. */
export const contentColors: Record<string, string> = Object.fromEntries(
  contentHues
    .join(' ')
    .split(' ')
    .map((color, id) => [id, color]),
);

const profileHues = '#98007a #e7005f #ff5722 #f9a825 #43a047 #00897b #0097a7 #1e88e5 #3949ab';

/** Colours of profiles, numbered from 1. */
export const profileColors = Object.fromEntries(
  `${profileHues} #7e57c2 #8d6e63 #546e7a`
    .split(' ')
    .map((value, index) => [index + 1, { id: index + 1, value }]),
);

/** In which names can be written, numbered from 1. */
export const nameColors =
  '#c2185b #8e24aa #5e35b1 #3949ab #1e88e5 #0097a7 #00897b #43a047 #ef6c00 #e53935 #b8590b #e7005f'.split(
    ' ',
  );

/** The pairs of emojis by which a post is rated; 0 is everybody's, the others are bought. */
export const emojiPacks = [
  ['👍', '👎'],
  ['❤️', '💔'],
  ['😂', '😭'],
  ['🙂', '🙁'],
  ['😌', '😔'],
  ['✔️', '❌'],
  ['😍', '🤮'],
  ['🕺', '💃'],
  ['📈', '📉'],
  ['🥰', '🤬'],
  ['😛', '😦'],
  ['😇', '😈'],
  ['😏', '😒'],
  ['😬', '🤥'],
  ['♀️', '♂️'],
  ['🤓', '😎'],
  ['👩‍❤️‍💋‍👨', '🌪️'],
  ['🎉', '💤'],
  ['🥶', '🥵'],
] as const;

/** Single emojis of the reaction bar, numbered from 1: the packs' emojis in a row, without the first pack. */
export const barEmojis = ['', ...emojiPacks.slice(1).flat()];

export interface Sound {
  id: number;
  title: string;
  file: string;
  color: string;
  /** 1 bought with DidoRizire, 2 for every grade, 3 for Detective and VIP. */
  type: number;
  cost: number;
}

export const sounds: Sound[] = (
  [
    ['Tada !', 'tada.wav', '#f90066', 1, 50],
    ['Klaxon', 'klaxon.wav', '#ff8a00', 1, 80],
    ['Raté…', 'rate.wav', '#5e35b1', 1, 80],
    ['Ding', 'ding.wav', '#0097a7', 1, 30],
    ['Bip de censure', 'bip.wav', '#c62828', 1, 120],
    ['Laser', 'laser.wav', '#43a047', 2, 0],
    ['Roulement', 'roulement.wav', '#8d6e63', 2, 0],
    ['Goutte', 'goutte.wav', '#1e88e5', 3, 0],
  ] as const
).map(([title, file, color, type, cost], index) => ({
  id: index + 1,
  title,
  file,
  color,
  type,
  cost,
}));

/** The fifteen main interests, each with its smaller ones. Onboarding shows them in this order. */
export const interests: [string, string[]][] = [
  ['musique', ['rap', 'rock', 'pop', 'électro', 'chant', 'guitare']],
  ['cinéma', ['horreur', 'comédie', 'animation', 'nanars', 'documentaires']],
  ['séries', ['policier', 'fantastique', 'drama', 'sitcom']],
  ['manga', ['shonen', 'shojo', 'seinen', 'cosplay', 'dessin']],
  ['gaming', ['aventure', 'stratégie', 'course', 'rétro', 'coop']],
  ['sport', ['course', 'danse', 'escalade', 'natation', 'basket']],
  ['foot', ['futsal', 'pronostics', 'tactique']],
  ['cuisine', ['pâtisserie', 'fromage', 'végé', 'barbecue', 'pâtes']],
  ['voyage', ['plage', 'montagne', 'roadtrip', 'camping', 'train']],
  ['mode', ['friperie', 'baskets', 'coiffure', 'maquillage']],
  ['lecture', ['romans', 'polar', 'poésie', 'écriture']],
  ['animaux', ['chats', 'chiens', 'oiseaux', 'hamsters']],
  ['sciences', ['espace', 'maths', 'nature', 'robots']],
  ['art', ['peinture', 'photo', 'musées', 'céramique']],
  ['humour', ['débat', 'anecdotes', 'blagues']],
];

export const cities = (
  'Amiens Angers Annecy Bayonne Besançon Bordeaux Brest Caen Clermont-Ferrand Dijon Grenoble ' +
  'Lille Limoges Lyon Marseille Metz Montpellier Nancy Nantes Nice Orléans Paris Perpignan ' +
  'Poitiers Reims Rennes Rouen Saint-Denis Saint-Étienne Strasbourg Toulon Toulouse Tours ' +
  'Bruxelles Genève Liège Londres Montréal'
).split(' ');

/** Three colours, an outline, a badge and a hat, others each day. */
export function shopOfTheDay() {
  const day = today();
  const colors = [day, day + 7, day + 19].map((number) => 1 + (number % 36));
  return {
    contentColors: colors.map((id) => ({ id, val: contentColors[id] })),
    outlineColor: { id: 1 + (day % 46) },
    badge: badges[day % badges.length],
    hat: hats[day % hats.length],
  };
}

import { DAY } from '../time';
import { isNewcomer } from '../world/create';
import { nameColors } from '../world/catalogues';
import { perWorld } from '../world/perWorld';
import { Luck } from '../world/random';
import type { Member, Story } from '../world/types';
import type { World } from '../world/world';
import type { View } from './view';
import { ago } from './view';

/** What a member has put up on their profile. */
interface Showcase {
  cover: string | null;
  /** They have won the right to one. */
  hasCover: boolean;
  /** Colours for their name, by their places in the catalogue. */
  nameColors: number[];
  /** Their names elsewhere. */
  instagram: string;
  snapchat: string;
  /** Position in the palette of profiles; 0: none. */
  color: number;
  /** Its number in the catalogue. */
  song: number | null;
  /** They have won the right to one. */
  hasSong: boolean;
  voice: string | null;
  pictures: [string | null, string | null];
  highlights: Highlight[];
  /** Entries in the photo contest, newest first. */
  entries: Entry[];
  /** Who may see what they answer: 0 everybody, 1 on request, 2 nobody. */
  activity: number;
  /** They keep to themselves who follows them, and whom. */
  hidesFollows: boolean;
}

interface Highlight {
  id: number;
  title: string;
  /** The picture of a story, or one of its own. */
  cover: string;
  isExternalCover?: boolean;
  stories: Story[];
}

interface Entry {
  id: number;
  photo: string;
  theme: string;
  legend: string | null;
  date: number;
  likes: Set<number>;
}

const plain = (member: Member): Showcase => ({
  cover: null,
  hasCover: false,
  nameColors: [0, 2, 5].map((step) => (member.id + step) % nameColors.length),
  instagram: member.id % 3 && !isNewcomer(member) ? member.pseudo : '',
  snapchat: member.id % 2 && !isNewcomer(member) ? member.pseudo : '',
  color: 0,
  song: null,
  hasSong: false,
  voice: null,
  pictures: [null, null],
  highlights: [],
  entries: [],
  activity: 0,
  hidesFollows: false,
});

const showcases = perWorld((world) => {
  const luck = new Luck(83);
  const everybody = world.samples.map(({ id }) => id);
  const highlights = (pseudo: string, list: string) =>
    list.split(', ').map((words, place) => {
      const [name, ...title] = words.split(' ');
      const cover = `${name}.svg`;
      const stories = [cover, 'night.svg'].map((photo) => ({
        id: world.nextId('story'),
        author: world.sample(pseudo).id,
        date: Date.now() - (place * 9 + 5) * DAY,
        photo,
        fromLibrary: false,
        muted: false,
        music: null,
        texts: [],
        gifs: [],
        poll: null,
        viewers: new Set<number>(),
      }));
      return { id: world.nextId('highlight'), title: title.join(' '), cover, stories };
    });
  const entries = (list: string) =>
    list.split(', ').map((words, place) => {
      const [photo = '', theme = '', ...legend] = words.split(' ');
      return {
        id: world.nextId('photo entry', 700),
        photo: `${photo}.svg`,
        theme,
        legend: legend.join(' ') || null,
        date: Date.now() - (place * 7 + 2) * DAY,
        likes: new Set(luck.some(everybody, luck.between(0, 12))),
      };
    });
  const own: Record<string, Partial<Showcase>> = {
    'awa.officiel': {
      cover: 'night.svg',
      voice: 'voice-12-9.wav',
      song: 2,
      pictures: ['beach.svg', 'show.svg'],
      highlights: highlights(
        'awa.officiel',
        'show Concerts, beach Été 2026, food Miam, cat Pixel, city La nuit',
      ),
      entries: entries(
        'show Lumière Premier rang, city Nuit, beach Vacances Trois minutes avant la pluie, food Rouge',
      ),
    },
    camille: {
      hasCover: true,
      hasSong: true,
      activity: 1,
      highlights: highlights('camille', 'snow Rando'),
      entries: entries('snow Froid'),
    },
    hugo: { color: 6, cover: 'snow.svg' },
    'lea.mrtn': { color: 3, voice: 'voice-4-4.wav', pictures: [null, 'cat.svg'] },
    'ilyes.bnz_93': { song: 8, color: 9 },
    'tom.jrd': { activity: 2 },
    'zoe.lmbrt': { activity: 1 },
    'diane.d': { hidesFollows: true, color: 2 },
  };
  return new Map(
    Object.entries(own).map(([pseudo, showcase]) => {
      const member = world.sample(pseudo);
      return [
        member.id,
        {
          ...plain(member),
          hasCover: !!showcase.cover,
          hasSong: !!showcase.song,
          ...showcase,
        },
      ];
    }),
  );
});

export function showcaseOf(member: Member, { world }: Pick<View, 'world'>): Showcase {
  const all = showcases(world);
  const showcase = all.get(member.id) ?? plain(member);
  all.set(member.id, showcase);
  return showcase;
}

/** Stories that stay on profiles once their day is over. */
export const keptStories = (world: World): Story[] =>
  [...showcases(world).values()].flatMap(({ highlights }) =>
    highlights.flatMap(({ stories }) => stories),
  );

/** Takes a story off the profile where it stays, and with the last one its highlight. */
export function takeOffProfile(story: Story, view: Pick<View, 'world'>): void {
  const showcase = showcaseOf(view.world.person(story.author), view);
  showcase.highlights = showcase.highlights.flatMap((highlight) => {
    const stories = highlight.stories.filter((other) => other !== story);
    if (!stories.length) return [];
    const cover = highlight.cover === story.photo ? stories.at(-1)!.photo : highlight.cover;
    return [{ ...highlight, stories, cover }];
  });
}

export function entryRecord(entry: Entry, owner: Member, view: View) {
  return {
    id: entry.id,
    id_vuzidirizo_user: entry.id,
    id_user: owner.id,
    pseudo: owner.pseudo,
    profile_img: owner.picture,
    photo: entry.photo,
    theme: entry.theme,
    legend: entry.legend,
    date: ago(entry.date, view),
    likes: [...entry.likes].map(String),
  };
}

import type { View } from './view';

/** Title, artist, picture and sound. Everything that is made up here may be played to anybody. */
const songs = [
  ['Minuit à la plage', 'Lune Rose', 'beach', 'melody-3-25.wav'],
  ['Nuit blanche', 'Kiara & les Autres', 'show', 'melody-7-20.wav'],
  ['Métro, dodo, mélo', 'Les Strapontins', 'city', 'melody-11-22.wav'],
  ['Plus de batterie', 'Zéro Pourcent', 'night', 'melody-19-18.wav'],
  ['Dernier rang', 'Les Cancres', 'cat', 'melody-23-24.wav'],
  ['On rentre à pied', 'Ambre', 'dunes', 'melody-29-20.wav'],
  ['Été sans fin', 'Lune Rose', 'beach', 'melody-31-26.wav'],
  ['Casserole en ré', 'Ilyès', 'food', 'melody-3-15.wav'],
  ['Vu à 23 h 12', 'Noé Sans Réponse', 'snow', 'melody-37-21.wav'],
] as const;

export const songNumbers = songs.map((_, place) => place + 1);
export const songTitle = (id: number): string => songs[id - 1]?.[0] ?? '';

/** A song of the catalogue by its number, from 1. */
export function songRecord(id: number, { here }: Pick<View, 'here'>) {
  const song = songs[id - 1];
  if (!song) return null;
  const [title, artist, picture, sound] = song;
  return {
    id,
    title,
    artist,
    album: `${here}/app/medias/contents/stories/medias/${picture}.svg`,
    preview_url: `${here}/app/medias/users/songs/${sound}`,
  };
}

export function songsLike(wanted: string, view: Pick<View, 'here'>) {
  return songs.flatMap(([title, artist], place) =>
    `${title} ${artist}`.toLowerCase().includes(wanted.trim().toLowerCase())
      ? songRecord(place + 1, view)!
      : [],
  );
}

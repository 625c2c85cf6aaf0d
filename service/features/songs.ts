import type { Feature } from '../feature';

/** Title, artist, picture and sound. Everything that is made up here may be played to anybody. */
const songs = [
  ['Minuit à la plage', 'Lune Rose', 'beach', 'melody-3-25.wav'],
  ['Nuit blanche', 'Kiara & les Autres', 'show', 'melody-7-20.wav'],
  ['Métro, dodo, mélo', 'Les Strapontins', 'city', 'melody-11-22.wav'],
  ['Plus de batterie', 'Zéro Pourcent', 'night', 'melody-19-18.wav'],
  ['Dernier rang', 'Les Cancres', 'cat', 'melody-23-24.wav'],
  ['On rentre à pied', 'Ambre', 'dunes', 'melody-29-20.wav'],
  ['Été sans fin', 'Lune Rose', 'beach', 'melody-31-26.wav'],
  ['Vu à 23 h 12', 'Noé Sans Réponse', 'snow', 'melody-37-21.wav'],
] as const;

/** The catalogue of songs, which go with stories, profiles and games. */
export const songCatalogue: Feature = {
  members: {
    '/app/utils/searchShow.php?searchMusic'({ fields, here }) {
      const searchedText = fields.text('searchMusic');
      const wanted = searchedText.trim().toLowerCase();
      const datasMusic = songs.flatMap(([title, artist, picture, sound], place) =>
        `${title} ${artist}`.toLowerCase().includes(wanted)
          ? [
              {
                id: place + 1,
                title,
                artist,
                album: `${here}/app/medias/contents/stories/medias/${picture}.svg`,
                preview_url: `${here}/app/medias/users/songs/${sound}`,
              },
            ]
          : [],
      );
      return { statusCode: 1, searchedText, datasMusic };
    },
  },
};

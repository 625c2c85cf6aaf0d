import type { Feature } from '../feature';
import { refuse, unlessSuspended } from '../feature';
import { showcaseOf } from '../records/showcase';
import { songRecord, songsLike } from '../records/songs';

/** The catalogue of songs, which go with stories, profiles and games. */
export const songCatalogue: Feature = {
  members: {
    '/app/utils/searchShow.php?searchMusic'(call) {
      const searchedText = call.fields.text('searchMusic');
      return { statusCode: 1, searchedText, datasMusic: songsLike(searchedText, call) };
    },

    /** Only its number counts: others will play what lies behind it. */
    '/app/users/userParams.php?type=song': unlessSuspended((call) => {
      const showcase = showcaseOf(call.member, call);
      const id = Number(call.fields.record('value').id);
      if (!showcase.hasSong) return refuse(3, 'Ta musique est verrouillée', 'Your song is locked');
      if (!songRecord(id, call)) return refuse(2, 'Cette chanson n’existe pas', 'No such song');
      showcase.song = id;
      return undefined;
    }),

    '/app/users/userParams.php?type=musicDelete': unlessSuspended((call) => {
      showcaseOf(call.member, call).song = null;
    }),
  },
};

/*
 * Answers the search tab: groups and past searches at first, then members, contents, hashtags and
 * cities that match a text. Both the search text and the names or texts it is held against go
 * through bare, so they are compared in the same form. Lists are matched in full and cut
 * afterwards, which lets the counts cover all matches while a reply carries one page. Saving a
 * search in the history is a request of its own; searching doesn't do it.
 */
import type { Call, Feature } from '../feature';
import { showContent } from '../records/contents';
import { recipient } from '../records/conversations';
import { hashtagRecord, trends } from '../records/hashtags';
import { publicUser } from '../records/members';
import { readableContents } from '../records/readable';
import { suggestions } from '../records/suggestions';
import { perWorld } from '../world/perWorld';
import { plain } from '../world/texts';
import type { Content, Kind, Member } from '../world/types';

const CONTENTS = 10;
const USERS = 20;

/** What each member looked for, the latest first. */
const histories = perWorld(() => new Map<number, string[]>());

/** The search tab. */
export const search: Feature = {
  members: {
    '/app/utils/searchShow.php?showMainContent': ({ world, member }) => ({
      statusCode: 1,
      dataGroups: [...world.groups.values()]
        .sort((one, other) => other.score - one.score)
        .map(({ id, icon, title, members }) => ({
          id,
          icon,
          title,
          nbMembers: members.size,
          profileImgUsers: [...members.keys()]
            .filter((each) => !world.areApart(member, each))
            .slice(0, 3)
            .map((each) => world.person(each).picture),
        })),
      dataHistoryUser: (histories(world).get(member.id) ?? []).map((text, index) => ({
        id: index + 1,
        search: text,
      })),
    }),

    '/app/utils/searchShow.php?textSearched'({ fields, world, member }) {
      const text = fields.text('textSearched').trim();
      if (!text) return;
      const former = histories(world).get(member.id) ?? [];
      // Drops an earlier entry that differs only in case, so the text moves to the front: with
      // "Lyon" and "uno" stored, "lyon" gives "lyon", "uno". The list ends at 20.
      const others = former.filter((each) => each.toLowerCase() !== text.toLowerCase());
      histories(world).set(member.id, [text, ...others].slice(0, 20));
    },

    '/app/utils/searchShow.php?deleteSearchHistory'({ world, member }) {
      histories(world).delete(member.id);
    },

    /** Somebody to write to, or to send something. */
    '/app/utils/searchShow.php?searchUserNewMsg'(call) {
      const searchedText = call.fields.text('searchText');
      const users = membersLike(bare(searchedText), call).slice(0, USERS);
      return { searchedText, users: users.map((user) => recipient(user, call)) };
    },

    '/app/users/userSuggest.php?getUserSuggestSearch'(call) {
      const shown = new Set(call.fields.list('indexAlreadyLoaded'));
      // The ids already shown are compared as text, hence String(id).
      const others = suggestions(call).filter(({ id }) => !shown.has(String(id)));
      return { statusCode: 1, usersSuggest: others.slice(0, USERS) };
    },

    /** The search itself: among everything, or among one kind of thing (`typeContent`). */
    '/app/utils/searchShow.php'(call) {
      const { fields } = call;
      const searchText = fields.text('searchText');
      const wanted = bare(searchText);
      const kind = fields.text('typeContent');
      if (kind === 'users' || kind === 'city') {
        const users = kind === 'city' ? livingIn(wanted, call) : membersLike(wanted, call);
        // The client sends how many it already has. Of 25 matches, start 0 gives 20 and hasResults
        // true; start 20 gives the last 5 and false, since 25 is not above 40.
        const start = fields.number('limitNbUsers');
        return {
          statusCode: 1,
          searchText,
          nbUsers: users.length,
          usersResults: users.slice(start, start + USERS).map((other) => publicUser(other, call)),
          hasResults: users.length > start + USERS,
        };
      }

      // Without a kind everything stays; a kind that the map below doesn't know leaves nothing,
      // because the optional call yields undefined.
      const contents = contentsLike(wanted, call).filter(
        (content) => !kind || kinds.get(kind)?.includes(content.kind),
      );
      // By their place: contents of two kinds may have the same id.
      const start = fields.number('limitNbContents');
      const users = membersLike(wanted, call);
      // Every tag starts with an empty text, so the reply checks `wanted` again before it shows
      // one.
      const tags = trends(call.world).filter((tag) => bare(tag).startsWith(wanted));
      return {
        statusCode: 1,
        searchText,
        status: Number(contents.length > 0),
        nbContents: contents.length,
        contentsResults: contents
          .slice(start, start + CONTENTS)
          .map((content) => showContent(content, call)),
        hasResults: contents.length > start + CONTENTS,
        nbUsers: users.length,
        usersResults: users.slice(0, 10).map((other) => publicUser(other, call)),
        hasHashtags: wanted ? tags.slice(0, 1).map((tag) => hashtagRecord(tag, call)) : [],
        foundedCity: Number(livingIn(wanted, call).length > 0),
      };
    },
  },
};

/**
 * Translates the app's filter names into content kinds; one name may stand for several.
 */
const kinds = new Map<string, Kind[]>([
  ['polls', ['poll', 'poll_photos']],
  ['opinion', ['opinion']],
]);

/** Without what members leave out when they search, signs before a name as well. */
const bare = (text: string) => plain(text).replace(/^[#@]/, '');

/** Those whose name begins like this go first. */
function membersLike(wanted: string, { world, member }: Call): Member[] {
  // Every name includes the empty text, so without this an empty search would list everybody.
  if (!wanted) return [];
  const names = ({ pseudo, name }: Member) => [bare(pseudo), bare(name)];
  const begins = (other: Member) => names(other).some((name) => name.startsWith(wanted));
  // Leaves out the searcher and those kept apart from them. The sort is stable and only lifts
  // names that begin with the text: for "le", "lea" comes before "camille", and equals keep the
  // order of the map.
  return [...world.members.values()]
    .filter((other) => other !== member && !world.areApart(member, other.id))
    .filter((other) => names(other).some((name) => name.includes(wanted)))
    .sort((one, other) => Number(begins(other)) - Number(begins(one)));
}

/**
 * The whole city has to match, not a part of it, and unlike in membersLike the searcher may be
 * among the results.
 */
const livingIn = (wanted: string, { world, member }: Call) =>
  [...world.members.values()].filter(
    ({ id, city }) => city && bare(city) === wanted && !world.areApart(member, id),
  );

/**
 * Searches only what readableContents lets this member read. Answers are looked through for the
 * kind "poll" alone, not for "poll_photos".
 */
function contentsLike(wanted: string, call: Call): Content[] {
  if (!wanted) return [];
  return readableContents(call).filter((content) =>
    [content.text, ...content.hashtags, ...(content.kind === 'poll' ? content.answers : [])].some(
      (text) => bare(text).includes(wanted),
    ),
  );
}

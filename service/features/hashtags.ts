import type { Call, Feature } from '../feature';
import { refuse } from '../feature';
import { showContent } from '../records/contents';
import { readableContents } from '../records/readable';
import { interests } from '../world/catalogues';
import type { Content } from '../world/types';
import {
  colorsOf,
  contentsWith,
  followersOf,
  hashtagRecord,
  pictureOf,
  similar,
  trends,
} from '../records/hashtags';

const PAGE = 10;

/** Hashtag pages, followed interests and the hashtags offered while writing. */
export const hashtags: Feature = {
  members: {
    '/app/utils/searchShow.php?hashtag'(call) {
      const { fields, world, member } = call;
      const tag = fields.text('hashtag').toLowerCase();
      const dataContents = page(call, (content) => content.hashtags.includes(tag));
      if (fields.list('indexAlreadyLoaded').length) return { statusCode: 1, dataContents };
      const followers = followersOf(world, tag);
      return {
        statusCode: 1,
        dataContents,
        hashtagImage: pictureOf(tag, call),
        hashtagColor: colorsOf(tag),
        infos: { contentsNB: contentsWith(call, tag).length, followsNB: followers.length },
        isFollowedHashtag: Number(member.hashtags.has(tag)),
        dataUsers: followers.slice(0, 5).map(({ picture }) => picture),
        suggestHashtagsSimilar: similar(call, tag),
      };
    },

    '/app/utils/searchShow.php?hashtag&loadMultiplesHashtags'(call) {
      const own = call.member.hashtags;
      const dataContents = page(call, (content) => content.hashtags.some((tag) => own.has(tag)));
      return { statusCode: 1, dataContents: dataContents.length ? dataContents : null };
    },

    '/app/utils/searchShow.php?getOnlyHashtags': (call) => ({
      statusCode: 1,
      hashtags: trends(call.world)
        .slice(0, 12)
        .map((tag) => hashtagRecord(tag, call)),
    }),

    /** Follows it, or no longer: the app doesn't say which. */
    '/app/contents/hashtagsFollow.php'({ member, fields }) {
      const tag = fields.text('hashtag').replace(/^#/, '').toLowerCase();
      if (!tag) return refuse(2, 'Quel hashtag ?', 'Which hashtag?');
      if (!member.hashtags.delete(tag)) member.hashtags.add(tag);
      return undefined;
    },

    '/app/users/userInterest.php'(call) {
      const { world, member } = call;
      const records = (tags: string[]) => tags.map((tag) => hashtagRecord(tag, call));
      const known = trends(world);
      const others = interests.map(([tag]) => tag).filter((tag) => !member.hashtags.has(tag));
      return {
        statusCode: 1,
        hashtagsFollowed: records([...member.hashtags]),
        hashtagsFollowedNB: String(member.hashtags.size),
        hashtagsTrends: records(known.slice(0, 10)),
        hashtagsSuggest: records(others.filter((tag) => !known.slice(0, 6).includes(tag))),
      };
    },

    '/app/users/userInterest.php?searchText': search,
    '/app/users/userInterest.php?withoutIcon': search,

    '/app/users/userInterest.php?getMainHashtags': (call) => ({
      statusCode: 1,
      dataInterestMain: interests.map(([tag]) => hashtagRecord(tag, call)),
      dataInterestSecond: interests.map(([title, data]) => ({ title, data })),
    }),

    '/app/users/userInterest.php?getInterestsFollowsTwoUsers'(call) {
      const other = call.world.members.get(call.fields.number('idElseUser'));
      const tags = new Set([
        ...call.member.hashtags,
        ...(other?.hashtags ?? []),
        'musique',
        'sport',
      ]);
      return { statusCode: 1, dataInterests: [...tags].map((tag) => hashtagRecord(tag, call)) };
    },
  },
};

function search(call: Call) {
  const searchedText = call.fields.text('searchText');
  const wanted = searchedText.trim().replace(/^#/, '').toLowerCase();
  const all = new Set([...trends(call.world), ...interests.flat(2)]);
  const found = wanted ? [...all].filter((tag) => tag.startsWith(wanted)) : [];
  return {
    statusCode: 1,
    searchedText,
    dataSearchedHashtags: found.slice(0, 30).map((tag) => hashtagRecord(tag, call)),
  };
}

function page(call: Call, isWanted: (content: Content) => boolean) {
  const shown = call.fields.list('indexAlreadyLoaded');
  return readableContents(call)
    .filter(isWanted)
    .filter(({ id }) => {
      // A poll and a post may have the same id: each stands for one of them, the newest first.
      const place = shown.indexOf(String(id));
      if (place >= 0) shown.splice(place, 1);
      return place < 0;
    })
    .slice(0, PAGE)
    .map((content) => showContent(content, call));
}

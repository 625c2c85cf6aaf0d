/*
 * Answers the explore screens with lists of polls, and with contents that share hashtags with a
 * given one. Each list is made the same way: a chooser filters and orders what the member may
 * read, then list() drops what the app already has and cuts one page. The `type=all` route runs
 * four choosers on the same request, so its filters and its shown keys apply to all four lists.
 */
import type { Call, Feature } from '../feature';
import { countVotes, keyOf, showContent } from '../records/contents';
import { readableContents } from '../records/readable';
import { DAY } from '../time';
import type { Content, Poll } from '../world/types';

const PAGE = 20;

/** Polls outside the feed, and contents related to one. */
export const explorer: Feature = {
  members: {
    '/app/contents/polls/pollsExploreShow.php?type=all': (call) => ({
      statusCode: 1,
      dataTopPolls: list(call, top),
      dataPopularPolls: list(call, popular),
      dataSuggestPolls: list(call, suggested),
      dataLastPolls: list(call, polls),
    }),
    '/app/contents/polls/pollsExploreShow.php?type=topPolls': (call) => ({
      statusCode: 1,
      dataTopPolls: list(call, top),
    }),
    '/app/contents/polls/pollsExploreShow.php?type=popular': (call) => ({
      statusCode: 1,
      dataPopularPolls: list(call, popular),
    }),
    '/app/contents/polls/pollsExploreShow.php?type=suggest': (call) => ({
      statusCode: 1,
      dataSuggestPolls: list(call, suggested),
    }),
    '/app/contents/polls/pollsExploreShow.php?type=last': (call) => ({
      statusCode: 1,
      dataLastPolls: list(call, polls),
    }),

    '/app/contents/polls/pollsExploreShow.php?type=exploreFromContent'(call) {
      const { fields, world } = call;
      const from = world.content(fields.text('typeContent'), fields.number('idContent'));
      const tags = new Set(from?.hashtags);
      // Counts shared hashtags. If the starting content isn't found, the set is empty, nothing is
      // near, and the list comes out empty rather than refused.
      const near = (content: Content) => content.hashtags.filter((tag) => tags.has(tag)).length;
      return {
        statusCode: 1,
        dataContents: list(call, () =>
          readableContents(call)
            .filter((content) => content !== from && near(content) > 0)
            .sort((one, other) => near(other) - near(one)),
        ),
      };
    },
  },
};

/**
 * The page is cut after choosing and ordering, so each request ranks everything anew and takes the
 * first twenty not yet shown.
 */
function list(call: Call, choose: (call: Call) => Content[]) {
  const shown = new Set(call.fields.list('indexAlreadyLoaded'));
  return choose(call)
    .filter((content) => !shown.has(keyOf(content)))
    .slice(0, PAGE)
    .map((content) => showContent(content, call));
}

function polls(call: Call): Poll[] {
  const hasVoted = (poll: Poll) => poll.votes.has(call.member.id);
  // Only the exact text "false" hides polls already voted on; any other value keeps them.
  return readableContents(call)
    .filter((content): content is Poll => content.kind === 'poll')
    .filter((poll) => call.fields.text('showVoted') !== 'false' || !hasVoted(poll));
}

const size = (poll: Poll) => countVotes(poll).reduce((sum, count) => sum + count, 0);
const bySize = (one: Poll, other: Poll) => size(other) - size(one);

/** The best of the chosen period; of all times when none is chosen. */
function top(call: Call): Poll[] {
  const { fields } = call;
  // The shortest period wins if several flags are set. Infinity times a day is still Infinity, so
  // without a flag every date passes.
  const days = fields.flag('showTopDay')
    ? 1
    : fields.flag('showTopWeek')
      ? 7
      : fields.flag('showTopMonth')
        ? 30
        : Infinity;
  return polls(call)
    .filter(({ date }) => Date.now() - date < days * DAY)
    .sort(bySize);
}

const popular = (call: Call) =>
  polls(call).sort((one, other) => other.comments.length - one.comments.length);

/** First what touches the member's interests and friends, as far as they know them. */
function suggested(call: Call): Poll[] {
  const { hashtags, follows } = call.member;
  // Weights run from 0 to 3: a shared hashtag gives 2 and a followed author 1, so interest alone
  // outranks friendship alone. An anonymous poll earns nothing for its author, as its rank would
  // hint at who wrote it. Equal weights keep the order they came in.
  const weight = (poll: Poll) =>
    Number(poll.hashtags.some((tag) => hashtags.has(tag))) * 2 +
    Number(!poll.anonymous && follows.has(poll.author));
  return polls(call).sort((one, other) => weight(other) - weight(one));
}

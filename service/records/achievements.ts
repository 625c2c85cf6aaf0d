import type { Call } from '../feature';
import { perWorld } from '../world/perWorld';
import type { Content } from '../world/types';
import type { World } from '../world/world';
import { favouriteUsers } from './bonds';
import { contestNow } from './contest';
import { hasWon } from './gameResults';
import { broughtBy } from './referrals';
import { reviews } from './reviews';
import { hasLeftTrace } from './traces';

/** What can't be seen any more later: the room has closed, the live is over. */
type Deed =
  'zuzozodov_participate' | 'user_ask_question_random' | 'razarero_success' | 'tovrelive_success';

const deeds = perWorld(() => new Map<Deed, Set<number>>());

export function noteDeed(world: World, deed: Deed, member: number): void {
  const all = deeds(world);
  all.set(deed, (all.get(deed) ?? new Set()).add(member));
}

/** With those from outside the sample. */
function votesOn(content: Content): number {
  if (!('votes' in content)) return 0;
  const { votes, moreVotes } = content;
  const hasBar = content.kind === 'opinion' && content.bar !== null;
  const more = hasBar ? moreVotes.slice(0, 1) : moreVotes;
  return more.reduce((sum, count) => sum + count, votes.size);
}

/** The names of what a member has achieved, as far as this service looks. */
export function achievementsOf({ member, world }: Call): string[] {
  const own = world.contents.filter(({ author }) => author === member.id);
  const given = world.contents.filter(
    (content) => 'votes' in content && content.votes.has(member.id),
  ).length;
  const followers = member.moreFollowers + world.followersOf(member).length;
  const comments = [...world.comments.values(), ...world.replies.values()]
    .map((said) => ('comment' in said ? said.comment : said.reply))
    .filter(({ author }) => author === member.id);
  const wins = (game: string) => hasWon(world, game, member.id);
  const sent = world.messages.filter(({ from }) => from === member.id);
  const most = Math.max(0, ...own.map(votesOn));
  const done: Record<string, boolean> = {
    polls_create_media: own.some(({ kind, file }) => kind === 'poll_photos' || file !== null),
    polls_sub_10: followers >= 10,
    polls_sub_100: followers >= 100,
    polls_votes_50: most >= 50,
    polls_votes_100: most >= 100,
    himself_votes_20: given >= 20,
    all_profile_infos: Boolean(member.bio && member.city && member.birthDate && member.sex),
    vocal_comment: comments.some(({ audio }) => audio),
    private_msg: sent.length > 0,
    color_buy: member.colors.size > 0,
    content_repost: world.contents.some(({ reposts }) =>
      reposts.some((repost) => repost.member === member.id),
    ),
    content_pin: own.some(({ isPinnedToProfile }) => isPinnedToProfile),
    profile_note: reviews(world).some(({ author }) => author === member.id),
    user_vov: hasLeftTrace(world, 'vov', member.id),
    user_ask_question: own.some(({ kind }) => kind === 'question_received'),
    user_vquizz: wins('quizz_day'),
    user_favorite: (favouriteUsers(world).get(member.id)?.size ?? 0) > 0,
    gif_comment: comments.some(({ gif }) => gif),
    content_hashtag_create: own.some(({ hashtags }) => hashtags.length > 0),
    group_join: [...world.groups.values()].some(({ members }) => members.has(member.id)),
    story_create: world.stories.some(({ author }) => author === member.id),
    story_vote: world.stories.some(({ poll }) => poll?.votes.has(member.id)),
    user_refer: [...world.members.values()].some((other) => broughtBy(world, other) === member),
    veroz_success: wins('veroz'),
    davovidir_success: contestNow(world).votes.some(({ by }) => by === member.id),
    connectfour_success: wins('connectfour'),
    rockpaperscissors_success: wins('rockpaperscissors'),
    uno_success: wins('uno'),
    tictactoe_success: wins('tictactoe'),
  };
  const noted = [...deeds(world)].filter(([, members]) => members.has(member.id));
  return [...Object.keys(done).filter((name) => done[name]), ...noted.map(([name]) => name)];
}

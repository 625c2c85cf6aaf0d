import type { Call, Feature } from '../feature';
import { refuse } from '../feature';
import { contestNow } from '../records/contest';
import { hasWon } from '../records/gameResults';
import { grantGrade } from '../records/grades';
import { showcaseOf } from '../records/showcase';
import { tracesOf } from '../records/traces';
import { badges, contentColors, hats, nameColors, outlines } from '../world/catalogues';
import { perWorld } from '../world/perWorld';
import { anyOf } from '../world/random';
import type { Grade } from '../world/types';
import { addBoost } from './promotion';
import { broughtBy } from './referral';
import { reviews } from './reviews';
import { favouriteUsers } from './whoAnswered';

const kinds = ['common', 'rare', 'legendary', 'simple'] as const;

/**
 * Chests that members are about to open: "member kind". Each counts as held until it is open, so
 * that none is lost when the app closes in between.
 */
const taken = perWorld(() => new Set<string>());

/** How many prizes for achievements each member has had, and whether one waits to be opened. */
const prizes = perWorld(() => new Map<number, { had: number; waits: boolean }>());

/** A prize for so many achievements. */
const PRIZE_EVERY = 10;

/** Chests, what comes out of them, and the achievements that bring one. */
export const chests: Feature = {
  members: {
    '/app/economy/chestBuy.php?action=openChestInventory'({ fields, member, world }) {
      const number = fields.number('type');
      const kind = kinds[number - 1];
      if (!kind || member.chests[kind] < 1) return refuse(3, 'Tu n’as plus ce coffre', 'None left');
      taken(world).add(`${member.id} ${number}`);
      return undefined;
    },

    '/app/economy/purchaseActions.php'(call) {
      const { fields, member, world } = call;
      const number = Number(fields.record('purchaseInfoProps').chestID);
      const kind = kinds[number - 1];
      if (!taken(world).delete(`${member.id} ${number}`) || !kind || member.chests[kind] < 1) {
        return refuse(2, 'Ce coffre n’est pas à toi', 'This chest isn’t yours');
      }
      member.chests[kind] -= 1;
      const prize = prizes(world).get(member.id);
      if (kind === 'rare' && prize) prize.waits = false;
      return { statusCode: 1, rewards: contents[kind].map((draw) => draw(call)) };
    },

    '/app/economy/gigsShow.php?getSuccessInfos'(call) {
      const { member, world } = call;
      const userSuccess = achievementsOf(call);
      const prize = prizes(world).get(member.id) ?? { had: 0, waits: false };
      prizes(world).set(member.id, prize);
      if (Math.floor(userSuccess.length / PRIZE_EVERY) > prize.had) {
        prize.had += 1;
        prize.waits = true;
        member.chests.rare += 1;
      }
      const isUserHasChestToOpen = Number(prize.waits);
      return { statusCode: 1, userSuccess, isUserHasChestToOpen, userChest: member.chests };
    },
  },
};

type Draw = (call: Call) => object;

const gigs =
  (value: number): Draw =>
  ({ member }) => {
    member.gigs += value;
    return { type: 'gigs', value, titleFR: `${value.toLocaleString('fr-FR')} Doro` };
  };

const grade =
  (value: Grade, days: number): Draw =>
  ({ member, world }) => {
    grantGrade(world, member, value, days, 'Coffre');
    const name = { premium: 'Premium', detective: 'Detective', vip: 'V.I.P' }[value];
    return { type: 'grade', value, titleFR: `${name} ${days} jours` };
  };

const wearable =
  (type: 'badge' | 'hat', rarity: number): Draw =>
  (call) => {
    const { member } = call;
    const own = type === 'badge' ? member.badges : member.hats;
    const ware = anyOf(
      (type === 'badge' ? badges : hats).filter(
        (each) => each.rarity <= rarity && !own.includes(each.id),
      ),
    );
    if (!ware) return gigs(300)(call);
    own.push(ware.id);
    member[type] = ware.id;
    const { id: value, name: titleFR, icon } = ware;
    const infos = { icon, rarity: ware.rarity };
    return { type, value, titleFR, [type === 'badge' ? 'badgeInfo' : 'hatInfos']: infos };
  };

const outline =
  (rarity: number): Draw =>
  (call) => {
    const { member } = call;
    const found = anyOf(
      outlines.filter(
        (each) =>
          typeof each === 'object' && each.rarity === rarity && !member.outlines.includes(each.id),
      ),
    );
    if (typeof found !== 'object') return gigs(500)(call);
    member.outlines.push(found.id);
    member.outline = found.id;
    return {
      type: 'outline',
      value: found.id,
      titleFR: 'Contour de profil',
      outlineInfos: { id: found.id },
    };
  };

/** The right to a song or a cover on the profile; who has it gets something else. */
const unlocked =
  (what: 'music' | 'cover', otherwise: Draw): Draw =>
  (call) => {
    const showcase = showcaseOf(call.member, call);
    const right = what === 'music' ? 'hasSong' : 'hasCover';
    if (showcase[right]) return otherwise(call);
    showcase[right] = true;
    const titleFR = what === 'music' ? 'Musique du profil' : 'Couverture du profil';
    return { type: `unlocked_profile_${what}`, value: 1, titleFR };
  };

const nameColor: Draw = (call) => {
  const { nameColors: owned } = showcaseOf(call.member, call);
  const color = anyOf(nameColors.filter((_, place) => !owned.includes(place)));
  if (!color) return gigs(500)(call);
  owned.push(nameColors.indexOf(color));
  call.member.nameColor = color;
  return { type: 'name_color', value: color, titleFR: 'Couleur du nom', colorNameInfos: { color } };
};

const colors =
  (count: number): Draw =>
  ({ member }) => {
    const ids = Array.from({ length: count }, () => 1 + Math.floor(Math.random() * 36));
    for (const id of ids) member.colors.set(id, (member.colors.get(id) ?? 0) + 1);
    const values = ids.map((id) => ({ id, value: contentColors[id] }));
    return { type: 'content_colors', value: count, titleFR: `${count} couleurs`, values };
  };

const boost: Draw = (call) => {
  addBoost(call);
  return { type: 'tovreboost', value: 1, titleFR: '1 TovreBoost' };
};

const contents: Record<(typeof kinds)[number], Draw[]> = {
  common: [gigs(500), colors(5)],
  rare: [outline(2), unlocked('music', gigs(1000))],
  legendary: [outline(3), gigs(3000), nameColor, unlocked('cover', grade('detective', 7))],
  simple: [(call) => anyOf([wearable('badge', 2), boost, gigs(250), colors(3)])!(call)],
};

/** The names of what a member has achieved, as far as this service looks. */
export function achievementsOf({ member, world }: Call): string[] {
  const own = world.contents.filter(({ author }) => author === member.id);
  const votes = (content: object) =>
    'votes' in content ? (content.votes as Map<number, number>) : null;
  const given = world.contents.filter((content) => votes(content)?.has(member.id)).length;
  const followers = member.moreFollowers + world.followersOf(member).length;
  const comments = [...world.comments.values(), ...world.replies.values()]
    .map((said) => ('comment' in said ? said.comment : said.reply))
    .filter(({ author }) => author === member.id);
  const wins = (game: string) => hasWon(world, game, member.id);
  const sent = world.messages.filter(({ from }) => from === member.id);
  const most = Math.max(0, ...own.map((content) => votes(content)?.size ?? 0));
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
    user_vov: tracesOf(world, 'vov', { from: member.id }).length > 0,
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
  return Object.keys(done).filter((name) => done[name]);
}

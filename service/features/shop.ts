/*
 * Shows the day's shop, sells from it and sets what members wear. Every purchase takes the same
 * path: check that the article exists and may be bought, call pay, and hand over the goods only if
 * pay returned no refusal. Prices are worked out here from the day's slot or the rarity, never
 * taken from the request. What is bought lands in lists on the member, and the handlers that put
 * on a badge or hat check against those same lists.
 */
import type { Call, Feature } from '../feature';
import { refuse } from '../feature';
import { achievementsOf } from '../records/achievements';
import { mayBid } from '../records/bids';
import { pay, soughtTrade } from '../trades';
import {
  badges,
  contentColors,
  emojiPacks,
  hats,
  outlines,
  shopOfTheDay,
} from '../world/catalogues';

/**
 * Colours are priced by their place among the day's colours, outlines and wearables by rarity
 * minus one: rarity 3 means 7500 for an outline and 9000 for a badge or hat. A new rarity or a
 * further daily colour needs a further entry here.
 */
const prices = {
  colors: [30, 80, 200],
  outlines: [2500, 4000, 7500, 10_000],
  wearables: [3000, 6000, 9000],
  pack: 65,
};

/**
 * Refused to everybody who tries to buy it, V.I.P members included, with the same answer as an
 * outline that doesn't exist.
 */
const STAFF_OUTLINE = 47;

/** Off the price of each of the day's colours, in percent. */
const promotions = [15, 0, 50];

/** The number of the sheet that welcomes members to the shop. */
const WELCOME = 50;

/** What is sold for Doro, and what members wear of it. */
export const shop: Feature = {
  members: {
    '/app/economy/gigsShow.php'(call) {
      const { member } = call;
      const { contentColors: colors, outlineColor, badge, hat } = shopOfTheDay();
      // Must be read before the next line adds the mark, or no visit would ever count as the
      // first.
      const isFirstVisit = !member.popups.has(WELCOME);
      member.popups.add(WELCOME);
      return {
        statusCode: 1,
        userGigs: member.gigs,
        gigsColorsDay: colors.map(({ id, val: value }) => ({ id, value })),
        promoColor1: promotions[0],
        promoColor2: promotions[1],
        promoColor3: promotions[2],
        outlineColorID: { id: outlineColor.id, rarity: rarityOf(outlineColor.id) },
        badge,
        hat,
        userPackOpinionEmojis: member.emojiPacks.map(String),
        userSuccess: achievementsOf(call),
        userChest: member.chests,
        userBid: mayBid(call),
        isUserFirstVisit: Number(isFirstVisit),
      };
    },

    '/app/economy/gigsShow.php?tradeSought': soughtTrade,

    '/app/economy/gigsActions.php?action=buyColor'(call) {
      const { fields, member } = call;
      const id = fields.number('colorID');
      // The place in the day's list, not the colour's number, picks both the price and the
      // promotion.
      const slot = shopOfTheDay().contentColors.findIndex((color) => color.id === id);
      if (slot < 0 || !contentColors[id]) return notToday();
      const full = prices.colors[slot]!;
      // Fractions are cut in the member's favour: the first colour costs 30 less 15 percent, 25.5,
      // so 25. The second stays at 80 and the third falls from 200 to 100.
      const refusal = pay(call, Math.trunc(full - (full * promotions[slot]!) / 100));
      // Colours are counted rather than owned once, so buying the same one again raises its count
      // instead of being refused.
      if (!refusal) member.colors.set(id, (member.colors.get(id) ?? 0) + 1);
      return refusal;
    },

    // V.I.P members may buy any of them, the others that of the day.
    '/app/economy/gigsActions.php?action=buyOutlineColor'(call) {
      const { fields, member } = call;
      const id = fields.number('colorID');
      // Catalogue entries that aren't objects are not for sale, and a number outside the catalogue
      // gives undefined and ends here too.
      if (typeof outlines[id] !== 'object' || id === STAFF_OUTLINE) {
        return refuse(404, 'Ce contour n’existe pas', 'There is no such outline');
      }
      if (member.outlines.includes(id)) return owned();
      if (id !== shopOfTheDay().outlineColor.id && member.grade !== 'vip') {
        return refuse(5, 'Tu dois posséder le grade V.I.P', 'You need the V.I.P grade');
      }
      // The check above guarantees an object, so the rarity is the outline's own and not the
      // fallback of rarityOf.
      const price = prices.outlines[rarityOf(id) - 1]!;
      const refusal = pay(call, price);
      if (refusal) return refusal;
      // A bought outline is put on at once, replacing the one worn until then.
      member.outlines.push(id);
      member.outline = id;
      return { statusCode: 1, outlineColorPrice: price };
    },

    '/app/economy/gigsActions.php?action=buyEmojiPackOpinion'(call) {
      const { fields, member } = call;
      const pack = fields.number('pack');
      if (pack < 1 || !emojiPacks[pack]) return notToday();
      if (member.emojiPacks.includes(pack)) return owned();
      const refusal = pay(call, prices.pack);
      if (!refusal) member.emojiPacks.push(pack);
      return refusal;
    },

    '/app/economy/gigsActions.php?action=buyBadge': (call) => buyWearable(call, 'badge'),
    '/app/economy/gigsActions.php?action=buyHat': (call) => buyWearable(call, 'hat'),

    // -1 hides the badge, "null" shows the one that the member has earned.
    '/app/users/userParams.php?type=setBadge'({ fields, member }) {
      const value = fields.text('value');
      // The text is kept beside the number because "null" converts to NaN, which could not be told
      // from other words that aren't numbers.
      const id = Number(value);
      if (value === 'null') member.badge = null;
      else if (id === -1 || member.badges.includes(id)) member.badge = id;
      else return notOwned();
      return undefined;
    },
    '/app/users/userParams.php?type=deleteBadge'({ member }) {
      member.badge = null;
    },
    '/app/users/userParams.php?type=setHat'({ fields, member }) {
      const id = fields.number('value');
      if (!member.hats.includes(id)) return notOwned();
      member.hat = id;
      return undefined;
    },
    '/app/users/userParams.php?type=deleteHat'({ member }) {
      member.hat = null;
    },
  },
};

/**
 * Sells the day's badge or hat. The kind does several jobs: it names the request field ("hat"
 * reads hatID), the day's article and the member's property for what is worn, and it selects the
 * catalogue and the list of what is owned.
 */
function buyWearable(call: Call, kind: 'badge' | 'hat') {
  const { fields, member } = call;
  const id = fields.number(`${kind}ID`);
  const ware = (kind === 'badge' ? badges : hats).find((each) => each.id === id);
  // The article must be in the catalogue, which knows its rarity, and be the one on sale today; a
  // day without such an article refuses every id.
  if (!ware || shopOfTheDay()[kind]?.id !== id) return notToday();
  // This is the member's own array, not a copy, so the push further down is what records the
  // purchase.
  const own = kind === 'badge' ? member.badges : member.hats;
  if (own.includes(id)) return owned();
  const refusal = pay(call, prices.wearables[ware.rarity - 1]!);
  if (refusal) return refusal;
  own.push(id);
  member[kind] = id;
  return undefined;
}

/**
 * Falls back to rarity 1 for entries that aren't objects, so the shop page can still show a rarity
 * for them.
 */
function rarityOf(outline: number): number {
  const found = outlines[outline];
  return typeof found === 'object' ? found.rarity : 1;
}

const notToday = () => refuse(2, 'Cet article n’est plus en vente', 'This is no longer for sale');
const owned = () => refuse(3, 'Tu l’as déjà', 'You already have it');
const notOwned = () => refuse(3, 'Il n’est pas à toi', 'It isn’t yours');

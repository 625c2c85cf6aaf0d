import type { Call, Feature } from '../feature';
import { refuse } from '../feature';
import { grantGrade } from '../records/grades';
import { today } from '../time';
import { badges, outlines } from '../world/catalogues';
import { perWorld } from '../world/perWorld';
import { anyOf } from '../world/random';

/** By member: the gifts that they have opened, and the day of the last one. */
const opened = perWorld((world) => {
  const camille = world.sample('camille').id;
  return new Map([[camille, { gifts: [2], day: today() - 1 }]]);
});

type Draw = (call: Call) => { title: string; titleFR: string };

const rewards: Draw[] = [
  ({ member }) => {
    member.gigs += 150;
    return { title: 'gigs', titleFR: '150 Doro', value: 150 };
  },
  ({ member, world }) => {
    grantGrade(world, member, 'premium', 3, 'Noël');
    return { title: 'premium', titleFR: 'Premium 3 jours' };
  },
  (call) => {
    const { member } = call;
    const badge = badges.find(({ id }) => !member.badges.includes(id));
    if (!badge) return rewards[0]!(call);
    member.badges.push(badge.id);
    member.badge = badge.id;
    return { title: 'badge', titleFR: badge.name, badgeInfo: { id: badge.id } };
  },
  (call) => {
    const { member } = call;
    const found = outlines.find(
      (each) => typeof each === 'object' && each.rarity < 4 && !member.outlines.includes(each.id),
    );
    if (typeof found !== 'object') return rewards[0]!(call);
    member.outlines.push(found.id);
    return {
      title: 'outline_colors',
      titleFR: 'Contour de profil',
      colorsOutlineID: found.id,
      colorsOutline: [found.value1, found.value2],
    };
  },
];

interface Falling {
  gift: { id: number; type: string; value: number };
  winner: number | null;
  isClaimed: boolean;
}

/** The last gifts that fell, by their ids. A new one sets off every minute, as long as it is Christmas. */
const sky = perWorld((world) => {
  const falling = new Map<number, Falling>();
  let next = 0;
  world.timers.every(1000, () => {
    const { switches, connected } = world;
    if (!switches.isChristmas || !connected.present.size || Date.now() < next) return;
    next = Date.now() + EVERY;
    const id = world.nextId('falling gift');
    const isChest = id % 3 === 0;
    const gift = { id, type: isChest ? 'chest' : 'gigs', value: isChest ? 1 : 10 + 5 * (id % 4) };
    falling.set(id, { gift, winner: null, isClaimed: false });
    const position = Math.round(Math.random() * 200 - 100);
    connected.toAll('christmas_gift', { type: 'spawn', gift: { ...gift, position } });
  });
  return falling;
});
const EVERY = 60_000;

/** A gift a day under the tree, and gifts that fall over the feed. */
export const christmas: Feature = {
  members: {
    '/app/events/christmasGiftShow.php?type=loadHome'({ member, world }) {
      const own = opened(world).get(member.id);
      return {
        statusCode: 1,
        giftsInfo: { giftsID: own?.gifts ?? null, canOpenToday: Number(own?.day !== today()) },
      };
    },

    '/app/events/christmasGiftActions.php?type=openGift'(call) {
      const { fields, member, world } = call;
      const gift = fields.number('idGift');
      const { gifts, day } = opened(world).get(member.id) ?? { gifts: [], day: 0 };
      if (!world.switches.isChristmas) return refuse(4, 'Noël est passé', 'Christmas is over');
      if (day === today()) {
        return refuse(3, 'Tu as déjà ouvert ton cadeau du jour', 'You have had today’s gift');
      }
      if (![1, 2, 3, 4, 5].includes(gift) || gifts.includes(gift)) {
        return refuse(3, 'Ce cadeau a déjà été ouvert', 'This gift has been opened');
      }
      opened(world).set(member.id, { gifts: [...gifts, gift], day: today() });
      const draw = rewards[(world.switches.drawn ?? NaN) - 1] ?? anyOf(rewards)!;
      return { statusCode: 1, typeWon: draw(call) };
    },

    '/app/events/christmasGiftActions.php?type=getChristmasGiftHome'({ fields, member, world }) {
      const caught = sky(world).get(fields.number('idGift'));
      if (caught?.winner !== member.id || caught.isClaimed) {
        return refuse(3, 'Ce cadeau n’est pas à toi', 'This gift isn’t yours');
      }
      caught.isClaimed = true;
      if (caught.gift.type === 'gigs') member.gigs += caught.gift.value;
      else member.chests.simple += 1;
      return undefined;
    },
  },

  events: {
    // Somebody is there to see them.
    onConnectedSocket: ({ world }) => void sky(world),

    /** Whoever touches the last gift first has it, whatever they say of themselves. */
    christmas_gift({ event, from = 0, world }) {
      const last = [...sky(world).values()].at(-1);
      const member = world.members.get(from);
      if (!last || last.winner !== null || !member) return;
      last.winner = from;
      const { pseudo, picture: profileImg } = member;
      world.connected.toAll(event, {
        type: 'got',
        idUser: from,
        pseudo,
        profileImg,
        gift: last.gift,
      });
    },
  },
};

import type { Call, Feature } from '../feature';
import { refuse } from '../feature';
import { grantGrade } from '../records/grades';
import { perWorld } from '../world/perWorld';
import type { Member } from '../world/types';
import type { World } from '../world/world';

interface Referral {
  id: number;
  by: number;
  member: number;
  isClaimed: boolean;
}

const referrals = perWorld((world) => {
  const id = (pseudo: string) => world.sample(pseudo).id;
  const by = id('camille');
  return ['zoe.lmbrt', 'tom.jrd', 'diane.d'].map((pseudo, place): Referral => ({
    id: place + 1,
    by,
    member: id(pseudo),
    isClaimed: place === 0,
  }));
});

/** Who has brought a member. */
export const broughtBy = (world: World, { id }: Member) =>
  world.members.get(referrals(world).find(({ member }) => member === id)?.by ?? 0);

/** Somebody has joined with the code of another member. */
export function refer(world: World, by: Member, member: Member): void {
  const id = world.nextId('referral', 10);
  referrals(world).push({ id, by: by.id, member: member.id, isClaimed: false });
  member.gigs += REWARD;
  grantGrade(world, member, 'premium', 30, 'Parrainage');
  world.notify({ to: by.id, from: member.id, type: 'referral_enter', about: member.id });
}

const REWARD = 500;

/** 0 still to prove who they are, 1 the reward waits, 2 it has been claimed. */
function statusOf({ isClaimed, member: id }: Referral, world: World): number {
  if (isClaimed) return 2;
  const member = world.members.get(id);
  return Number(Boolean(member?.birthDate && member.city && !member.gates.verification));
}

/** Friends whom a member has brought. */
export const referral: Feature = {
  members: {
    '/app/users/referralShow.php': (call) => ({
      statusCode: 1,
      referralCode: call.member.referralCode,
      dataReferrals: own(call).flatMap((each) => {
        const member = call.world.members.get(each.member);
        if (!member) return [];
        return [
          {
            id: each.id,
            id_else_user: member.id,
            pseudo: member.pseudo,
            profile_img: member.picture,
            status: statusOf(each, call.world),
          },
        ];
      }),
    }),

    '/app/users/referralActions.php?action=getGift'(call) {
      const { fields, member, world } = call;
      const each = own(call).find(({ id }) => id === fields.number('idRefer'));
      if (!each || statusOf(each, world) !== 1) {
        return refuse(3, 'Ce cadeau n’est pas disponible', 'This gift isn’t available');
      }
      each.isClaimed = true;
      member.gigs += REWARD;
      grantGrade(world, member, 'premium', 30, 'Parrainage');
      return undefined;
    },
  },
};

const own = ({ member, world }: Call) => referrals(world).filter(({ by }) => by === member.id);

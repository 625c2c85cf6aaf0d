import type { Call, Feature } from '../feature';
import { refuse } from '../feature';
import { grantGrade } from '../records/grades';
import type { Referral } from '../records/referrals';
import { referrals, REWARD } from '../records/referrals';
import type { World } from '../world/world';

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

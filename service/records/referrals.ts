/*
 * Records who brought whom, and rewards the newcomer. refer pays the new member and grants their
 * grade at once, while the one who brought them gets a notice and a record that starts unclaimed.
 */
import { perWorld } from '../world/perWorld';
import type { Member } from '../world/types';
import type { World } from '../world/world';
import { grantGrade } from './grades';

export interface Referral {
  id: number;
  by: number;
  member: number;
  isClaimed: boolean;
}

export const referrals = perWorld((world) => {
  const id = (pseudo: string) => world.sample(pseudo).id;
  const by = id('camille');
  // All three were brought by the same sample member; only the first, with id 1, starts as
  // claimed.
  return ['zoe.lmbrt', 'tom.jrd', 'diane.d'].map((pseudo, place): Referral => ({
    id: place + 1,
    by,
    member: id(pseudo),
    isClaimed: place === 0,
  }));
});

export const REWARD = 500;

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

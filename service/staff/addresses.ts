import type { Call, Refusal } from '../feature';
import { refuse } from '../feature';
import { perWorld } from '../world/perWorld';
import type { Member } from '../world/types';
import type { World } from '../world/world';
import { fileOf } from './files';
import { rankRefusal } from './rank';

/** Network addresses from which nobody signs in any more, and since when. Newest first. */
export const bannedAddresses = perWorld(() => new Map<string, number>());

export function banAddress(world: World, ip: string): void {
  const known = [...bannedAddresses(world)];
  bannedAddresses(world).clear();
  for (const [each, date] of [[ip, Date.now()] as const, ...known]) {
    if (!bannedAddresses(world).has(each)) bannedAddresses(world).set(each, date);
  }
}

/** Why an address can't be banned: it would shut out somebody of the team whom one has no say over. */
export function addressRefusal({ member: staff, world }: Call, ip: string): Refusal | undefined {
  const isOutOfReach = (member: Member) => member === staff || rankRefusal(staff, member);
  return byAddress(world).get(ip)?.some(isOutOfReach)
    ? refuse(403, 'Quelqu’un de l’équipe a la même adresse')
    : undefined;
}

export const isBannedAddress = (world: World, member: Member) =>
  bannedAddresses(world).has(fileOf(world, member).ip);

/** Who comes from where. */
export function byAddress(world: World): Map<string, Member[]> {
  const found = new Map<string, Member[]>();
  for (const member of world.members.values()) {
    const { ip } = fileOf(world, member);
    found.set(ip, [...(found.get(ip) ?? []), member]);
  }
  return found;
}

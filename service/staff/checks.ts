import type { Call } from '../feature';
import { dropIdentity, verifications } from '../records/identity';
import { perWorld } from '../world/perWorld';
import type { Member } from '../world/types';
import type { World } from '../world/world';
import { crowd } from './cases';
import { fileOf } from './files';

/** What was written along, if anything: the app says 0 for nothing. */
export function wordsIn({ fields }: Call, name: string): string | null {
  const words = fields.text(name).trim();
  return words && words !== '0' ? words : null;
}

export function askIdentity(call: Call, about: Member, type: 'card' | 'selfie'): void {
  dropIdentity(call.world, about);
  about.gates.verification = { status: 0, type, message: wordsIn(call, 'message') };
  const check = { by: call.member.pseudo, note: wordsIn(call, 'messageModeration') };
  fileOf(call.world, about).check = check;
}

/** Those who wait for the tick; some of the crowd join them when staff first look. */
export function waitingProfiles(world: World) {
  sampleRequests(world);
  return [...verifications(world)].flatMap(([id, request]) => {
    const member = world.members.get(id);
    return member && request.status === 2 ? [{ member, request }] : [];
  });
}

const sampleRequests = perWorld((world): true => {
  crowd(world)
    .slice(140, 152)
    .forEach((member, place) => {
      const request = { selfie: '1f933.svg', identity: '1faaa.svg', reason: '' };
      const before = place % 4 === 3 ? 'alice.svg' : null;
      verifications(world).set(member.id, { ...request, before, status: 2 });
    });
  return true;
});

import type { Call } from '../feature';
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
  about.gates.verification = { status: 0, type, message: wordsIn(call, 'message') };
  const check = { by: call.member.pseudo, note: wordsIn(call, 'messageModeration') };
  fileOf(call.world, about).check = check;
}

/** Where what members send to be given the tick lies, until the team has decided. */
export const identityPhotos = 'admin/identity_profile_verification';

interface ProfileRequest {
  /** 2 while the team looks at it, -1 once they have refused it. */
  status: 2 | -1;
  selfie: string;
  identity: string;
  reason: string;
  /** The picture that had been verified, when somebody who bears the tick has taken another. */
  before: string | null;
}

/** Who asks for the tick, by their ids. Accepted, they are verified, and nothing of it is kept. */
export const verifications = perWorld(() => new Map<number, ProfileRequest>());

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

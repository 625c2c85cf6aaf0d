import { throwAway } from '../closedMedias';
import { perWorld } from '../world/perWorld';
import type { Member } from '../world/types';
import type { World } from '../world/world';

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

/** Nobody looks at the photo any more that they may have sent. */
export function dropIdentity(world: World, { gates }: Member): void {
  throwAway(world, 'admin/identity_media', gates.verification?.photo);
  gates.verification = null;
}

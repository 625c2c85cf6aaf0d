/*
 * Keeps one verification request per member and reports where it stands. A photo passes only if
 * the name keepFile returns begins with "image". Asking writes the shared verifications map, and
 * the status check reads it.
 */
import { throwAway } from '../closedMedias';
import type { Feature } from '../feature';
import { badPhoto } from '../feature';
import { keepFile } from '../medias';
import { identityPhotos, verifications } from '../records/identity';

/** Members show by two photos that their profile is theirs. */
export const verification: Feature = {
  members: {
    '/app/users/profileVerificationActions.php?action=checkVerificationStatus'({ member, world }) {
      const request = verifications(world).get(member.id);
      // Being verified outranks the request: 1 is sent even if a request has another status.
      // Without a request it is 0.
      const statusPage = member.isVerified ? 1 : (request?.status ?? 0);
      return { statusCode: 1, statusPage, errorMessage: request?.reason ?? '' };
    },

    /** It is looked at, and thrown away. */
    '/app/users/profileVerificationActions.php?action=checkPicture'({ files, world }) {
      const photo = keepFile(world, files.img, 'admin/temp_avatars_verify');
      world.uploads.delete(`admin/temp_avatars_verify/${photo}`);
      return photo?.startsWith('image') ? undefined : badPhoto();
    },

    '/app/users/profileVerificationActions.php?action=askVerification'({ files, member, world }) {
      const folder = identityPhotos;
      const selfie = keepFile(world, files.dataPhotoSelfie, folder);
      const identity = keepFile(world, files.dataPhotoIdentity, folder);
      if (!selfie?.startsWith('image') || !identity?.startsWith('image')) return badPhoto();
      const former = verifications(world).get(member.id);
      // Reached only when both new photos have passed, so a refused upload leaves the earlier
      // request in place.
      throwAway(world, folder, former?.selfie, former?.identity);
      // Replaces any former request, along with its reason.
      verifications(world).set(member.id, {
        status: 2,
        selfie,
        identity,
        reason: '',
        before: null,
      });
      return undefined;
    },
  },
};

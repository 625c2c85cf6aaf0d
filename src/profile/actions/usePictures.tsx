import { useRef } from 'react';
import { getMediaURL } from '../../shared/net/medias';
import { isMe } from '../../shared/net/session';
import { openSheet } from '../../shared/open/openSheet';
import { getState } from '../../shared/state/store';
import { showPictures } from '../../shared/media/showPictures';
import type { Profile } from '../records';
import { PictureFooter } from './PictureFooter';

/**
 * A member's pictures at full size. `press` is for their face: with stories it offers those too.
 * `show` opens one of the pictures, 1 to 3. One Vov a visit: the hook lives as long as the profile.
 */
export function usePictures() {
  const hasVov = useRef(false);

  function show(user: Profile, number = 1) {
    const pictures = picturesOf(user);
    const start = pictures.findIndex((picture) => picture.number === number);
    showPictures(
      pictures.map(({ file }) => getMediaURL('users/avatars/', file)),
      {
        start: Math.max(0, start),
        footer: (place) => (
          <PictureFooter
            user={user}
            number={pictures[place]!.number}
            hasVov={hasVov.current}
            onVov={() => {
              hasVov.current = true;
            }}
          />
        ),
      },
    );
  }

  function press(user: Profile, hasStory: boolean) {
    if (hasStory) openSheet('modalOptionsProfile', { user, onShowPicture: () => show(user) });
    else show(user);
  }

  return { press, show };
}

/** Likes go by the number of a picture, whichever of the others there are. */
function picturesOf({ id, profileImg, profileImg2, profileImg3 }: Profile) {
  const { profile_img2, profile_img3 } = getState().profileUpdate.userInfos;
  const others = isMe(id) ? [profile_img2, profile_img3] : [profileImg2, profileImg3];
  return [profileImg, ...others].flatMap((file, place) =>
    file ? [{ file, number: place + 1 }] : [],
  );
}

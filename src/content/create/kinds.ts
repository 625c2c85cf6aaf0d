import type { Main } from '../../shared/words/common';
import type { PictureName } from '../../shared/ui/pictures/pictures';
import type { Kind } from './form';

/** How each kind is called and drawn where members choose among them. */
export const kinds: Record<Kind, { name: keyof (typeof Main)['FR']; picture?: PictureName }> = {
  poll: { name: 'poll', picture: 'voteColored' },
  poll_photos: { name: 'pollPhotos', picture: 'pollPhotosIcon' },
  opinion: { name: 'post', picture: 'postIcon' },
  question: { name: 'post' },
};

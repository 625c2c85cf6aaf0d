import type { Media } from '../../platform/media.types';
import { dialog, feature, screen } from '../../shared/open/feature';
import type { StoryText } from '../StoryLayers';
import type { PollWords } from './sheets/StoryPollForm';
import type { TextLook } from './sheets/StoryTextForm';

declare global {
  interface Screens {
    StoryCreate: {
      /** Fresh from the camera, or from the library. */
      image?: Media;
      fromLibrary?: boolean;
      /** In their place: the key of a story that couldn't be published. */
      made?: number;
    };
  }
  interface Sheets {
    /** `onDone` gets the text and its look; an empty one is none. `place` names it among all that is being written. */
    modalStoryTextCreate: {
      place: string;
      text?: StoryText;
      onDone: (written: TextLook) => void;
    };
    modalStoryPollCreate: {
      place: string;
      poll?: PollWords;
      onDone: (poll: PollWords) => void;
    };
  }
}

export default feature({
  banners: [() => import('./Unpublished')],
  screens: {
    StoryCreate: screen(() => import('./StoryCreate'), {
      header: false,
      tint: 'white',
      swipe: false,
    }),
  },
  sheets: {
    modalStoryTextCreate: dialog(() => import('./sheets/StoryTextForm'), { dark: true }),
    modalStoryPollCreate: dialog(() => import('./sheets/StoryPollForm'), { dark: true }),
  },
});

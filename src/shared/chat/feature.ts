import type { Media } from '../../platform/media.types';
import { bottomSheet, feature } from '../open/feature';
import type { Colors } from '../ui/theme';

declare global {
  interface Sheets {
    modalOptionsMsgError: { again: () => void; remove: () => void };
    modalMediaChoose: {
      title: string;
      text: string;
      media: Media;
      onSend: (media: Media) => void;
      colors?: Colors;
    };
  }
}

export default feature({
  sheets: {
    modalOptionsMsgError: bottomSheet(() => import('./FailedMessage')),
    modalMediaChoose: bottomSheet(() => import('./ChosenMedia')),
  },
});

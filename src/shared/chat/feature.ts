import type { Media } from '../../platform/media.types';
import { bottomSheet, feature } from '../open/feature';

declare global {
  interface Sheets {
    modalOptionsMsgError: { again: () => void; remove: () => void };
    modalMediaChoose: { title: string; text: string; media: Media; onSend: (media: Media) => void };
  }
}

export default feature({
  sheets: {
    modalOptionsMsgError: bottomSheet(() => import('./FailedMessage')),
    modalMediaChoose: bottomSheet(() => import('./ChosenMediaSheet')),
  },
});

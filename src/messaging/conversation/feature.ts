import { dialog, feature, screen } from '../../shared/open/feature';
import type { PrivateMessage } from '../../shared/state/conversations';
import type { Around } from './around';

declare global {
  interface Screens {
    MessagesContent: {
      idElseUser: string | number;
      pseudoElseUser?: string;
      profileImg?: string;
      /** For staff: they read and write in the service's name. */
      isAdminMessaging?: boolean;
    };
  }
  interface Sheets {
    modalOptionsMessage: {
      message: PrivateMessage;
      around: Around;
      /** Missing where nothing can be written. */
      answer?: () => void;
      /** null takes the reaction back. */
      react: (emoji: string | null) => void;
      report: () => void;
      remove: () => void;
    };
    /** `picture`: of the other member, where it is between the two. */
    modalMsgBlocked: { title: string; text: string; picture?: string };
  }
}

export default feature({
  screens: { MessagesContent: screen(() => import('./MessagesContent'), { title: '' }) },
  sheets: {
    modalOptionsMessage: dialog(() => import('./sheets/MessageOptions')),
    modalMsgBlocked: dialog(() => import('./sheets/Blocked')),
  },
});

/*
 * Registers the conversation list with its sheets, and declares what each must be given to open.
 * The modules are imported through functions, so they load only when asked for.
 */
import type { DataConversation } from '../../shared/state/messages';
import { bottomSheet, dialog, feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    Messages: undefined;
  }
  interface Sheets {
    modalDeleteConversation: {
      /**
       * Only the picture is required, so the details screen can open this sheet without a whole
       * conversation.
       */
      conversation: Pick<DataConversation, 'profile_img'>;
      /**
       * The opener brings the action itself; the sheet needn't know how a conversation is removed.
       */
      remove: () => void;
    };
    modalInfosMsgWelcome: undefined;
    modalOptionsMessages: {
      title: string;
      conversation: DataConversation;
      pin: () => void;
      setNotifications: () => void;
      /** Asked for once more before it happens. */
      remove: () => void;
    };
    modalSetPrivacyMessages: undefined;
  }
}

export default feature({
  behind: [() => import('../Incoming'), () => import('../Popup')],
  screens: { Messages: screen(() => import('./Messages')) },
  sheets: {
    modalDeleteConversation: dialog(() => import('./sheets/DeleteConversation')),
    modalOptionsMessages: bottomSheet(() => import('./sheets/ConversationOptions')),
    modalInfosMsgWelcome: bottomSheet(() => import('./sheets/Welcome'), { popupNumber: 32 }),
    modalSetPrivacyMessages: bottomSheet(() => import('./sheets/Privacy')),
  },
});

import { bottomSheet, dialog } from '../../app/sheets/sheet';
import type { DataConversation } from '../../app/store/messages';

export interface ConversationsSheets {
  modalDeleteConversation: {
    conversation: Pick<DataConversation, 'profile_img'>;
    remove: () => void;
  };
  modalInfosMsgWelcome: undefined;
  modalSetPrivacyMessages: undefined;
}

export const conversationsSheets = {
  modalDeleteConversation: dialog(() => import('./sheets/DeleteConversation')),
  modalInfosMsgWelcome: bottomSheet(() => import('./sheets/Welcome'), { popupNumber: 32 }),
  modalSetPrivacyMessages: bottomSheet(() => import('./sheets/Privacy')),
};

import type { DataConversation } from '../../store/messages';
import { bottomSheet, dialog } from '../sheet';

/** Sheets that belong to no feature, and what they are opened with. */
export interface OwnSheets {
  /** Asks before work in progress is left. Without a title it speaks of a game. */
  modalLeavePrevent: {
    title?: string;
    text: string;
    leave: () => void;
    /** What the other button does, where it isn't "Annuler": saving, going on. */
    stay?: { label: string; onPress?: () => void };
    /** For rooms that are dark on every theme. */
    dark?: boolean;
  };
  modalOptionsMessages: {
    title: string;
    conversation: DataConversation;
    pin: () => void;
    setNotifications: () => void;
    /** Asked for once more before it happens. */
    remove: () => void;
  };
}

export const ownSheets = {
  modalLeavePrevent: dialog(() => import('./LeavePrevent')),
  modalOptionsMessages: bottomSheet(() => import('./ConversationOptions')),
};

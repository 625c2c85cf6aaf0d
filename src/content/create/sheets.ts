import { bottomSheet, dialog } from '../../app/sheets/sheet';
import type { Draft } from '../../app/store/contentSignals';
import type { Published } from '../options/openOptions';
import type { Duration, Reaction, Visibility } from './form';

/** The sheets of this folder, and what they are opened with. */
export interface CreateSheets {
  /** Who will see the content. */
  modalContentCreateParamsPrivate: {
    visibility: Visibility;
    onChoose: (visibility: Visibility) => void;
  };
  /** How long a poll takes votes. */
  modalContentCreateParamsLimit: { duration: Duration; onChoose: (duration: Duration) => void };
  /** What others answer a post with. */
  modalContentCreateEmojis: {
    /** Numbers of the member's packs. */
    owned: string[];
    reaction: Reaction;
    onChoose: (reaction: Reaction) => void;
  };
  modalInfoContentCreate: undefined;
  modalContentDraws: { onUse: (draft: Draft) => void };
  /** `title` names what is being written: "le sondage". */
  modalLeaveContentCreate: { title: string; onSave: () => void; onLeave: () => void };
  /** Continues a content of one's own. */
  modalContentSuite: { content: Published };
}

export const createSheets = {
  modalContentCreateParamsPrivate: bottomSheet(() => import('./sheets/ChooseVisibility')),
  modalContentCreateParamsLimit: bottomSheet(() => import('./sheets/ChooseDuration')),
  modalContentCreateEmojis: bottomSheet(() => import('./sheets/ChooseEmojis')),
  modalInfoContentCreate: bottomSheet(() => import('./sheets/FirstVisit'), { popupNumber: 41 }),
  modalContentDraws: dialog(() => import('./sheets/Drafts'), { dismissOnTouchBack: false }),
  modalLeaveContentCreate: dialog(() => import('./sheets/SaveDraft')),
  modalContentSuite: bottomSheet(() => import('./sheets/Continue')),
};

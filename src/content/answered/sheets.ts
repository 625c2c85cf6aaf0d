import { bottomSheet, dialog } from '../../app/sheets/sheet';
import type { DataUser } from '../../app/store/records';

export interface AnsweredSheets {
  /** `typeContent` as the list of voters names it: "pollVotes", "pollPhotosVotes" ... */
  modalDiscoverAnswer: {
    voter: Pick<DataUser, 'id' | 'pseudo' | 'profile_img'>;
    idContent: string;
    typeContent: string;
  };
  modalUserShowInfoSeeAnswer: undefined;
}

export const answeredSheets = {
  modalDiscoverAnswer: bottomSheet(() => import('./sheets/DiscoverAnswer')),
  modalUserShowInfoSeeAnswer: dialog(() => import('./sheets/AboutAnswers')),
};

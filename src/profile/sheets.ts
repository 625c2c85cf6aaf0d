import { bottomSheet, dialog } from '../app/sheets/sheet';
import type { DataSong } from '../app/store/records';
import type { ContentsFilter, Person, PhotoEntry } from './records';

/** Whom a sheet is about. */
export type Someone = Pick<Person, 'id' | 'pseudo' | 'name' | 'profileImg'>;

export interface ProfileSheets {
  /** A member with stories: those, or their picture. */
  modalOptionsProfile: { user: Someone; onShowPicture: () => void };
  modalVovInfosProfile: undefined;
  /** Pictures of some who visited the member. */
  modalSocialFollowInfosProfile: { usersPP: string[] };
  modalInfosVov: { user: Someone; nbVov: number };
  modalMusicProfile: { user: Someone; song: DataSong; isMuted: boolean; onMute: () => void };
  modalFilterProfile: {
    filter: ContentsFilter;
    /** When the member joined: nothing of theirs is older. */
    since: string | null;
    onConfirm: (filter: ContentsFilter) => void;
  };
  /** An entry of the photo contest. The sheet likes and deletes it, and tells its opener. */
  modalVuzidirizo: {
    entry: PhotoEntry;
    onChange: (entry: PhotoEntry) => void;
    onDeleted: () => void;
  };
  modalAddUserFavorite: { user: Someone; onAdded: () => void };
  modalAskBFF: { user: Someone; onAsked: () => void };
  /** Answers a request to be best friends; `name` is what the pair would be called. */
  modalTreatBFF: { user: Someone; name: string };
  modalBlockUser: { user: Someone };
  modalFollowBlocked: undefined;
}

export const profileSheets = {
  modalOptionsProfile: bottomSheet(() => import('./sheets/StoryOrPicture')),
  modalVovInfosProfile: dialog(() => import('./sheets/AboutVov')),
  modalSocialFollowInfosProfile: dialog(() => import('./sheets/WhoVisits')),
  modalInfosVov: bottomSheet(() => import('./sheets/VovCount')),
  modalMusicProfile: bottomSheet(() => import('./sheets/Song')),
  modalFilterProfile: bottomSheet(() => import('./sheets/Filter')),
  modalVuzidirizo: bottomSheet(() => import('./sheets/PhotoEntry'), { dismissOnTouchBack: false }),
  modalAddUserFavorite: bottomSheet(() => import('./sheets/AddFavorite')),
  modalAskBFF: bottomSheet(() => import('./sheets/AskBestFriend')),
  modalTreatBFF: dialog(() => import('./sheets/AnswerBestFriend')),
  modalBlockUser: dialog(() => import('./sheets/Block')),
  modalFollowBlocked: dialog(() => import('./sheets/FollowRefused')),
};

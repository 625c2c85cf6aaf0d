import type { DataSong } from '../shared/state/records';
import type { ContentsFilter, Person, PhotoEntry } from './records';
import { bottomSheet, dialog, feature, screen } from '../shared/open/feature';

/** Whom a sheet is about. */
export type Someone = Pick<Person, 'id' | 'pseudo' | 'name' | 'profileImg'>;

declare global {
  interface Screens {
    Profile: {
      id: string;
      /** Opens their request to be best friends, with the name that they propose. */
      askBFF?: boolean;
      askBFFName?: string;
      /** Opens a question that the member has received. */
      question?: string;
      /** Opens an entry of the photo contest. */
      contestPhoto?: string;
      /** Opens a picture, 1 to 3, with who likes it. */
      picture?: number;
    };
    ProfileInfos: { idUser: string; pseudoUser: string };
    /** `page`: 0 who sees the member's activity, 1 who would like to. */
    UserRequestActivity: { page?: number } | undefined;
  }
  interface Sheets {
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
    modalAddUserFavorite: { user: Someone; onChange: (isFavorite: boolean) => void };
    modalAskBFF: { user: Someone; onAsked: () => void };
    /** Answers a request to be best friends; `name` is what the pair would be called. */
    modalTreatBFF: { user: Someone; name: string };
    /** `leaves`: what was open is about them alone, and closes too. */
    modalBlockUser: { user: Someone; leaves?: boolean };
    modalFollowBlocked: undefined;
  }
}

export default feature({
  screens: {
    Profile: screen(() => import('./Profile'), { flat: true, title: '' }),
    ProfileInfos: screen(() => import('./information/ProfileInfos'), { flat: true, title: '' }),
    UserRequestActivity: screen(() => import('./information/UserRequestActivity'), {
      flat: true,
      title: { FR: 'Accès à mon activité', EN: 'Access to my activity' },
    }),
  },
  sheets: {
    modalOptionsProfile: bottomSheet(() => import('./sheets/StoryOrPicture')),
    modalVovInfosProfile: dialog(() => import('./sheets/AboutVov')),
    modalSocialFollowInfosProfile: dialog(() => import('./sheets/WhoVisits')),
    modalInfosVov: bottomSheet(() => import('./sheets/VovCount')),
    modalMusicProfile: bottomSheet(() => import('./sheets/Song')),
    modalFilterProfile: bottomSheet(() => import('./sheets/Filter')),
    modalVuzidirizo: bottomSheet(() => import('./sheets/PhotoEntry'), {
      dismissOnTouchBack: false,
    }),
    modalAddUserFavorite: bottomSheet(() => import('./sheets/AddFavorite')),
    modalAskBFF: bottomSheet(() => import('./sheets/AskBestFriend')),
    modalTreatBFF: dialog(() => import('./sheets/AnswerBestFriend')),
    modalBlockUser: dialog(() => import('./sheets/Block')),
    modalFollowBlocked: dialog(() => import('./sheets/FollowRefused')),
  },
});

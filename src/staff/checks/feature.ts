import type { Load } from '../../shared/open/feature';
import { bottomSheet, feature, screen } from '../../shared/open/feature';
import type { Found } from '../shared/useMemberSearch';
import type { Identity } from './identity';

declare global {
  interface Screens {
    Permissions: undefined;
    UserIP: undefined;
    UserProfileReview: { idUser?: string } | undefined;
    UserProfileVerification: undefined;
    UserProfileVerificationShow: { idUser: string };
  }
  interface Sheets {
    modalOptionsPermissionsStatus: { member: Found; onDone: () => void };
    modalAdminIP: {
      ip: string;
      isBanned: boolean;
      users: readonly { id: string; pseudo: string; profile_img: string }[];
      onDone: () => void;
    };
    modalRefuseProfileVerification: { idUser: string; identity: Identity; onEnd: () => void };
  }
}

const page = (title: string, load: Load) => screen(load, { flat: true, staff: true, title });

/** Who may do what, from where members come, whether profiles are genuine and how they are rated. */
export default feature({
  screens: {
    Permissions: page('Permissions', () => import('./Permissions')),
    UserIP: page('Gestion des adresses IPs', () => import('./UserIP')),
    UserProfileReview: page('', () => import('./UserProfileReview')),
    UserProfileVerification: page(
      'Validations de profil',
      () => import('./UserProfileVerification'),
    ),
    UserProfileVerificationShow: page(
      'Validations de profil',
      () => import('./UserProfileVerificationShow'),
    ),
  },
  sheets: {
    modalOptionsPermissionsStatus: bottomSheet(() => import('./GivePermission')),
    modalAdminIP: bottomSheet(() => import('./BanAddress')),
    modalRefuseProfileVerification: bottomSheet(() => import('./RefuseProfile')),
  },
});

import { feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    UserActivity: {
      idUser: string;
      userInfos: { pseudo: string; profileImg: string; nom: string };
    };
    LogsHistory: { idUser: string };
    UserReasonDelete: undefined;
  }
}

const look = { flat: true, staff: true } as const;

/** What the service has noted about accounts. */
export default feature({
  screens: {
    UserActivity: screen(() => import('./UserActivity'), {
      ...look,
      title: "Activité de l'utilisateur",
    }),
    LogsHistory: screen(() => import('./LogsHistory'), {
      ...look,
      title: 'Historique de connexions',
    }),
    UserReasonDelete: screen(() => import('./UserReasonDelete'), {
      ...look,
      title: 'Raison suppression de compte',
    }),
  },
});

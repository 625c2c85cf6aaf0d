import { section } from '../../shared/words/texts';

/** A number stands before `noFollow` and `unfollowed`, the name of a grade after `advantage`. */
export const UserShowContent = section(
  {
    noUser: 'Personne pour le moment',
    noFollow: 'sans abonnement en retour',
    unfollowed: 'de moins parmi tes abonnés',
    advantage: 'Avantage',
    discoverDetective: 'Découvre qui a répondu quoi',
    info: 'Maintiens appuyé sur quelqu’un pour voir sa réponse',
    remove: 'Retirer de tes abonnés\u00a0:',
  },
  {
    noUser: 'Nobody yet',
    noFollow: 'not following you back',
    unfollowed: 'no longer following you',
    advantage: 'Perk for',
    discoverDetective: 'Find out who answered what',
    info: 'Press and hold someone to see their answer',
    remove: 'Remove from your followers:',
  },
);

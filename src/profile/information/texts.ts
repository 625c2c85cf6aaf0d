/*
 * Holds the words of the information page and of the activity requests, French first and English
 * second, and joins a username with a word. Both halves of a section carry the same keys, so a new
 * text has to be added twice. Some entries hold two forms parted by a bar, singular before plural,
 * as in 'vote|votes'; the bar and that order must survive a translation. Many entries are
 * fragments that are completed with a name or a number, so their wording and capitals depend on
 * what they are joined to.
 */
import type { Language } from '../../shared/words/texts';
import { section } from '../../shared/words/texts';

/** Several of these are joined with a username, in this order in both languages. */
export const ProfileInfos = section(
  {
    myInfos: 'Mes informations',
    infos: 'Infos',
    gone: 'Ce compte n’existe plus',
    join: 'Membre depuis le',
    profileReview: 'Note du profil',
    reviews: 'note|notes',
    privateAccount: 'Ce compte est privé. Abonne-toi pour en savoir plus.',

    davovidir: 'Élections Miss et Mister',
    addedFavNb: 'fois en favori',
    topPolls: 'Top sondages',
    spendTime: 'passées ici',
    profileVisits: 'visite du profil|visites du profil',
    badges: 'badge|badges',
    success: 'succès',
    votes: 'vote|votes',
    questionsAsked: 'question posée|questions posées',
    anonymousOnes: 'Anonymes',
    contentsColor: 'couleur de contenus|couleurs de contenus',

    addFav2: 'Ajouter aux favoris',
    deleteFav: 'Retirer des favoris',
    deletedFav: 'a été retiré de tes favoris',
    shareProfile: 'Partager ce profil',
    shareProfileOf: 'Partager le profil de',
    enableNotif: 'Activer les notifications',
    disableNotif: 'Désactiver les notifications',
    enabled: 'activées',
    disabled: 'désactivées',
    maskUser: 'Masquer ses contenus',
    unmaskUser: 'Réafficher ses contenus',
    askBFF: 'Demander en BFF',
    reportOf: 'le profil de',
    block: 'Bloquer',
    unblock: 'Débloquer',
    blocked: 'bloqué',

    group: 'Groupe',
    since: 'Depuis le',
    interests: 'Interêts',
  },
  {
    myInfos: 'My information',
    infos: 'infos',
    gone: 'This account is gone',
    join: 'Member since',
    profileReview: 'Profile rating',
    reviews: 'rating|ratings',
    privateAccount: 'This account is private. Follow it to find out more.',

    davovidir: 'Miss and Mister contests',
    addedFavNb: 'time a favourite|times a favourite',
    topPolls: 'top polls',
    spendTime: 'spent here',
    profileVisits: 'profile visit|profile visits',
    badges: 'badge|badges',
    success: 'achievements',
    votes: 'vote|votes',
    questionsAsked: 'question asked|questions asked',
    anonymousOnes: 'anonymous',
    contentsColor: 'post colour|post colours',

    addFav2: 'Add to favourites',
    deleteFav: 'Remove from favourites',
    deletedFav: 'is no longer one of your favourites',
    shareProfile: 'Share this profile',
    shareProfileOf: 'Share the profile of',
    enableNotif: 'Turn notifications on',
    disableNotif: 'Turn notifications off',
    enabled: 'on',
    disabled: 'off',
    maskUser: 'Hide their posts',
    unmaskUser: 'Show their posts again',
    askBFF: 'Ask to be BFF',
    reportOf: 'the profile of',
    block: 'Block',
    unblock: 'Unblock',
    blocked: 'blocked',

    group: 'Group',
    since: 'Since',
    interests: 'interests',
  },
);

/**
 * `noUserHereDesc` belongs to the empty page of requests, `noUserHereDesc2` to that of the
 * authorized. `request`, `accepted`, `refused` and `nowCantSee` are pieces of a message: in
 * English, accepting ben gives "ben's request accepted.", and removing him gives "ben can't see
 * your activity any more".
 */
export const UserRequestActivity = section(
  {
    authorized: 'Autorisés',
    requests: 'Demandes',
    noUserHere: 'Personne ici',
    noUserHereDesc: 'Qui veut voir ton activité apparaîtra ici.',
    noUserHereDesc2: 'Les membres que tu as acceptés apparaîtront ici.',
    delete: 'Retirer',
    request: "Demande d'accès",
    accepted: 'accepté.',
    refused: 'refusée',
    nowCantSee: 'ne peut plus voir ton activité',
  },
  {
    authorized: 'Allowed',
    requests: 'Requests',
    noUserHere: 'Nobody here',
    noUserHereDesc: 'Whoever wants to see your activity will show up here.',
    noUserHereDesc2: 'Members you have accepted will show up here.',
    delete: 'Remove',
    request: 'request',
    accepted: 'accepted.',
    refused: 'refused',
    nowCantSee: "can't see your activity any more",
  },
);

/** What belongs to a member, as each language puts it. */
export function ownOf(pseudo: string, what: string, language: Language): string {
  // 'FR' alone gets the French order; any other language gets the English one. `what` goes in as
  // it stands, capitals included: 'Infos' gives "Infos de ben", 'infos' gives "ben's infos".
  return language === 'FR' ? `${what} de ${pseudo}` : `${pseudo}'s ${what}`;
}

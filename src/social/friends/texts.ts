import { section } from '../../shared/words/texts';

export const UserFriendsAdd = section(
  {
    filter1: 'Filtrer',
    years: 'ans',
    synchronize: 'Mes contacts',
    yourCity: 'Ta ville',
    needCity: 'Ajoute ta ville pour voir qui y habite',
    ofContact: 'De tes contacts',
    message: 'Message',
    following: 'Abonné',
    requested: 'Demandé',
    noUsers: 'Personne à te présenter',
    noUsersDesc:
      'Élargis ton filtre, ou repasse plus tard : de nouveaux membres arrivent chaque jour',
    swipeLimited: "Tu as vu assez de monde pour aujourd'hui",
    swipeLimitedDesc: 'Reviens demain, ou prends un grade pour continuer à découvrir des gens',
    premiumDesc: 'Plus de profils chaque jour',
    detectiveDesc: 'Des profils sans limite',
  },
  {
    filter1: 'Filter',
    years: 'y/o',
    synchronize: 'My contacts',
    yourCity: 'Your city',
    needCity: 'Add your city to see who lives there',
    ofContact: 'From your contacts',
    message: 'Message',
    following: 'Following',
    requested: 'Requested',
    noUsers: 'Nobody to introduce to you',
    noUsersDesc: 'Widen your filter, or come back later: new members join every day',
    swipeLimited: "You've met enough people for today",
    swipeLimitedDesc: 'Come back tomorrow, or get a grade to keep discovering people',
    premiumDesc: 'More profiles every day',
    detectiveDesc: 'Profiles without a limit',
  },
);

export const Filter = section(
  {
    filter: 'Qui veux-tu rencontrer ?',
    gender: 'Genre',
    male: 'Hommes',
    female: 'Femmes',
    all: 'Tout le monde',
    groupAge: 'Âge',
    deleteFilter: 'Effacer',
    apply: 'Appliquer',
  },
  {
    filter: 'Who would you like to meet?',
    gender: 'Gender',
    male: 'Men',
    female: 'Women',
    all: 'Everybody',
    groupAge: 'Age',
    deleteFilter: 'Clear',
    apply: 'Apply',
  },
);

export const BFF = section(
  {
    reactions: 'Ses dernières réactions',
    hasntReactYet: "n'a encore réagi à rien",
    hasntReactYetDesc: 'Ses votes et ses réactions apparaîtront ici',
    answered: 'A répondu',
    chosen: 'Son choix',
    currentStatus: 'Votre duo :',
    modifyBFFStatus: 'Tu as remplacé ton statut avec',
    noLongerBFF: "Tu n'es plus BFF avec",
    deleteBFFInfo: 'ne sera plus ton BFF, et vos profils ne le diront plus',
  },
  {
    reactions: 'Their latest reactions',
    hasntReactYet: "hasn't reacted to anything yet",
    hasntReactYetDesc: 'Their votes and reactions will appear here',
    answered: 'Answered',
    chosen: 'Their choice',
    currentStatus: 'The two of you:',
    modifyBFFStatus: 'You changed your status with',
    noLongerBFF: "You're no longer BFF with",
    deleteBFFInfo: 'will no longer be your BFF, and your profiles will no longer say so',
  },
);

export const DeleteFollower = section(
  {
    deleteFollower: 'Supprimer cet abonné',
    notInform: 'Rozider ne dira pas à',
    notInform2: 'que tu ne veux plus de son abonnement',
  },
  {
    deleteFollower: 'Remove this follower',
    notInform: "Rozider won't tell",
    notInform2: 'that you removed them from your followers',
  },
);

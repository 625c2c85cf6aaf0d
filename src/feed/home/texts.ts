import { section } from '../../shared/words/texts';

export const Home = section(
  {
    home: "Fil d'actualité",
    myStory: 'Ma story',
    forYou: 'Pour toi',
    recents: 'Récents',
    errorAccess: "Problème d'accès aux serveurs de Rozider 😭",
    refresh: 'Actualiser',
    noContentsHere: 'Aucun contenus par ici',
    noContentsHereDesc:
      "Il n'y a pas encore de contenus dans ta langue, sois le premier à en créer un en cliquant sur le bouton  ou change la langue des contenus à afficher en haut à droite",
    notifications: 'Notifications',
    newContents: 'Nouveaux contenus',
    playersSearching: 'Joueurs qui cherchent une partie',
    languageToShow: 'Langue des contenus à afficher',
    allLanguages: 'Toutes les langues',
    changedDone: 'Changement effectué',

    liveCurrent: 'Lives en cours',
    users: 'utilisateur|utilisateurs',

    event: "L'évènement",
    events: 'Les évènements',
    inProgress: 'est en cours',
    inProgressMultiple: 'sont en cours',
    christmas: 'Le Noël de Rozider',

    news: 'Nouveautés',

    newContent: 'Créer un nouveau contenu',
    group: 'Groupe',
    alreadyGrp: 'Impossible, tu possèdes déjà un groupe',
  },
  {
    home: 'News feed',
    myStory: 'My story',
    forYou: 'For you',
    recents: 'Recent',
    errorAccess: "Rozider's servers can't be reached 😭",
    refresh: 'Refresh',
    noContentsHere: 'No posts around here',
    noContentsHereDesc:
      'There are no posts in your language yet: be the first to create one with the + button, or change the language of the posts at the top right',
    notifications: 'Notifications',
    newContents: 'New posts',
    playersSearching: 'Players looking for a game',
    languageToShow: 'Language of the posts to show',
    allLanguages: 'All languages',
    changedDone: 'Change saved',

    liveCurrent: 'live rooms open',
    users: 'user|users',

    event: 'The event',
    events: 'The events',
    inProgress: 'is on',
    inProgressMultiple: 'are on',
    christmas: "Rozider's Christmas",

    news: "What's new",

    newContent: 'Create something new',
    group: 'Group',
    alreadyGrp: "You can't: you already have a group",
  },
);

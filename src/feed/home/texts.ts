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

    forYouTitle: "Bienvenue sur ton fil d'actualité",
    forYouDesc1:
      "Ici, tu découvriras du contenu varié (sondages, duels de photos et publications) de la part de tes abonnements, ainsi que des contenus adaptés à tes centres d'intérêt.",
    forYouDesc2:
      "Tu auras également l'occasion de consulter les commentaires de tes abonnements sur certains contenus, ainsi que les questions que tes amis reçoivent !",
    liveCurrent: 'Lives en cours',
    users: 'utilisateur|utilisateurs',

    event: "L'évènement",
    events: 'Les évènements',
    inProgress: 'est en cours',
    inProgressMultiple: 'sont en cours',
    christmas: 'Le Noël de Rozider',

    weNeedReview: 'On a besoin de ton avis',
    reviewDesc:
      "Note l'application sur le store afin de nous aider à améliorer Rozider et remporte",
    reviewDescBtn: "Noter l'application !",
    receiveQuestion: 'Reçois des questions de tes amis',
    receiveQuestionDesc:
      'Partage un lien dans ta story insta ou snap pour recevoir de questions anonymes de tes amis !',
    receiveQuestionBtn: 'Partager mon lien',
    refer: 'Parraine un ami et gagne des cadeaux',
    referDesc:
      'Tes amis gagneront des Doro et le Premium 1 mois, et toi également, à chaque fois que tu parraineras un ami',
    referBtn: 'Parrainer un ami',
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

    forYouTitle: 'Welcome to your news feed',
    forYouDesc1:
      "Here you'll discover all sorts of things (polls, photo duels and posts) from the people you follow, and posts that suit your interests.",
    forYouDesc2:
      'You will also see what the people you follow comment on certain posts, and the questions that your friends receive!',
    liveCurrent: 'live rooms open',
    users: 'user|users',

    event: 'The event',
    events: 'The events',
    inProgress: 'is on',
    inProgressMultiple: 'are on',
    christmas: "Rozider's Christmas",

    weNeedReview: 'We need your opinion',
    reviewDesc: 'Rate the app in the store to help us improve Rozider, and win',
    reviewDescBtn: 'Rate the app!',
    receiveQuestion: 'Receive questions from your friends',
    receiveQuestionDesc:
      'Share a link in your Insta or Snap story to receive anonymous questions from your friends!',
    receiveQuestionBtn: 'Share my link',
    refer: 'Refer a friend and win gifts',
    referDesc:
      'Your friends will win Doro and one month of Premium, and so will you, each time you refer a friend',
    referBtn: 'Refer a friend',
    news: "What's new",

    newContent: 'Create something new',
    group: 'Group',
    alreadyGrp: "You can't: you already have a group",
  },
);

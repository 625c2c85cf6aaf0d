import { section } from '../../shared/words/texts';

export const ContentsLast = section(
  {
    nothing: 'Aucun contenus par ici',
    nothingDesc:
      "Il n'y a pas encore de contenus dans ta langue, sois le premier à en créer un en cliquant sur le bouton  ou change la langue des contenus à afficher en haut à droite",
  },
  {
    nothing: 'No posts around here',
    nothingDesc:
      'There are no posts in your language yet: be the first to create one with the + button, or change the language of the posts at the top right',
  },
);

export const PollsExplore = section(
  {
    top: 'Top',
    popular: 'Populaires',
    recommended: 'Pour toi',
    recents: 'Récents',
    day: 'Jour',
    week: 'Semaine',
    month: 'Mois',
    filter: 'Filtrer',
    noPolls: 'Aucun sondage par ici',
    noPollsDesc: 'Reviens un peu plus tard, il n’y a encore rien dans',
    preference: 'Tes préférences',
    showPollsVoted: 'Afficher les sondages déjà votés',
  },
  {
    top: 'Top',
    popular: 'Popular',
    recommended: 'For you',
    recents: 'Recent',
    day: 'Day',
    week: 'Week',
    month: 'Month',
    filter: 'Filter',
    noPolls: 'No polls around here',
    noPollsDesc: 'Come back a little later, there is nothing yet in',
    preference: 'Your preferences',
    showPollsVoted: 'Show polls you have voted in',
  },
);

export const HashtagsShow = section(
  {
    noContents: 'Aucun contenu pour le moment avec',
    beFirst: 'À toi d’en parler !',
    subscribedTo: 'Abonnés à',
    followed: 'Suivi',
  },
  {
    noContents: 'No posts yet with',
    beFirst: 'Be the first to talk about it!',
    subscribedTo: 'Followers of',
    followed: 'Following',
  },
);

export const UserInterest = section(
  {
    myInterest: 'Mes intérêts',
    contents: 'Contenus',
    desc: "Suis des hashtags : leurs contenus t'attendront ici et dans ton fil.",
    trends: 'Tendances',
    suggestions: 'Suggestions',
    follow: 'Suivre',
    following: 'Suivi',
    searchInterest: 'Rechercher un intérêt',
    nothingFound: 'Aucun hashtag ne commence ainsi',
    welcome: 'Rien pour le moment',
    welcomeMsg: 'Suis des hashtags qui te plaisent pour voir leurs contenus ici.',
  },
  {
    myInterest: 'My interests',
    contents: 'Posts',
    desc: 'Follow hashtags: their posts will wait for you here and in your feed.',
    trends: 'Trends',
    suggestions: 'Suggestions',
    follow: 'Follow',
    following: 'Following',
    searchInterest: 'Search for an interest',
    nothingFound: 'No hashtag begins like this',
    welcome: 'Nothing yet',
    welcomeMsg: 'Follow hashtags you like to see their posts here.',
  },
);

import { section } from '../../shared/words/texts';

export const PremiumProfileVisit = section(
  {
    followers: 'abonné|abonnés',
    follows: 'abonnement|abonnements',
    visit: 'Visites du profil',
    noVisit: 'Personne n’a encore visité ton profil',
    seeVisits: 'Voir les visites',
    userAnalyse: 'Analyse des utilisateurs',
    contentsAnalyse: 'Analyse des contenus',
    analyseProfile: 'Analyse du profil',
    gigsWon: 'Doro gagnés',
    gigsLost: 'Doro dépensés',
  },
  {
    followers: 'follower|followers',
    follows: 'following',
    visit: 'Profile visits',
    noVisit: 'Nobody has visited your profile yet',
    seeVisits: 'See the visits',
    userAnalyse: 'About other members',
    contentsAnalyse: 'About your posts',
    analyseProfile: 'About your profile',
    gigsWon: 'Doro won',
    gigsLost: 'Doro spent',
  },
);

/** The name of each statistic, on its row and, but for a few, on its page. */
export const Names = section(
  {
    visits: 'Visites du profil',
    unfollow: 'Ne te suivent plus',
    blocked: 'T’ont bloqué',
    favorites: 'T’ont mis en favori',
    notFollow: 'Ne te suivent pas en retour',
    notFollower: 'Que tu ne suis pas en retour',
    vov: 'Vov reçus',
    vovSended: 'Vov envoyés',
    loadTopContents: 'Contenus les plus vus',
    loadMoreComments: 'Commentaires',
    loadMoreVotes: 'Votes',
    screenshots: 'Captures d’écran',
    loadMessages: 'Messages',
  },
  {
    visits: 'Profile visits',
    unfollow: 'No longer follow you',
    blocked: 'Have blocked you',
    favorites: 'Have you as a favourite',
    notFollow: 'Don’t follow you back',
    notFollower: 'You don’t follow back',
    vov: 'Vovs received',
    vovSended: 'Vovs sent',
    loadTopContents: 'Most viewed posts',
    loadMoreComments: 'Comments',
    loadMoreVotes: 'Votes',
    screenshots: 'Screenshots',
    loadMessages: 'Messages',
  },
);

/** Of those whose page has a shorter one: more is said below it. */
export const Titles = section(
  { unfollow: 'Unfollow', favorites: 'Favoris', loadTopContents: 'Impressions' },
  { unfollow: 'Unfollows', favorites: 'Favourites', loadTopContents: 'Impressions' },
);

/** What the page of each one says. */
export const Headings = section(
  {
    visits: '',
    unfollow: 'Utilisateurs qui ont arrétés de te suivre',
    blocked: 'Utilisateurs qui t’ont bloqués',
    favorites: 'Utilisateurs qui t’ont ajoutés en favoris',
    notFollow: 'Utilisateurs qui ne te suivent pas en retour',
    notFollower: 'Utilisateurs que tu ne suis pas en retour',
    vov: 'Historique des Vov reçus',
    vovSended: 'Vov envoyés',
    loadTopContents: 'Contenus les plus vus',
    loadMoreComments: 'Utilisateurs qui ont le plus commentés tes contenus',
    loadMoreVotes: 'Utilisateurs qui ont le plus votés sur tes contenus',
    screenshots: 'Capture d’écran du profil',
    loadMessages: 'Utilisateurs avec le plus de messages échangés',
  },
  {
    visits: '',
    unfollow: 'Members who have stopped following you',
    blocked: 'Members who have blocked you',
    favorites: 'Members who have you among their favourites',
    notFollow: 'Members who don’t follow you back',
    notFollower: 'Members whom you don’t follow back',
    vov: 'All the Vovs you have received',
    vovSended: 'All the Vovs you have sent',
    loadTopContents: 'Your most viewed posts',
    loadMoreComments: 'Members who commented most on your posts',
    loadMoreVotes: 'Members who voted most on your posts',
    screenshots: 'Members who took a screenshot of your profile',
    loadMessages: 'Members with whom you exchange most messages',
  },
);

export const Analytics = section(
  {
    stats: 'Aucune statistique à afficher ici pour le moment',
    new: 'New',
    recents: 'Récents',
    topWeek: 'Top Semaine',
    main: 'Général',
    visits: 'visite|visites',
    loadMoreComments: 'commentaire|commentaires',
    loadMoreVotes: 'vote|votes',
    loadMessages: 'message|messages',
    the: 'Grade',
    required: 'requis !',
    premium:
      'Pour accéder à ces informations tu dois disposer du grade Premium, Detective ou V.I.P achetable dans la boutique.',
    detective:
      'Pour accéder à ces informations tu dois disposer du grade Detective ou V.I.P achetable dans la boutique.',
    vip: 'Pour accéder à ces informations tu dois disposer du grade V.I.P achetable dans la boutique.',
    obtain: 'Obtenir le',
  },
  {
    stats: 'No statistics to show here for now',
    new: 'New',
    recents: 'Recent',
    topWeek: 'Top of the week',
    main: 'Overall',
    visits: 'visit|visits',
    loadMoreComments: 'comment|comments',
    loadMoreVotes: 'vote|votes',
    loadMessages: 'message|messages',
    the: 'The',
    required: 'grade is required',
    premium: 'To see this page, you need the Premium, Detective or V.I.P grade.',
    detective: 'To see this page, you need the Detective or V.I.P grade.',
    vip: 'To see this page, you need the V.I.P grade.',
    obtain: 'Get',
  },
);

import { section } from '../../shared/words/texts';

export const Favorites = section(
  {
    deletedFav: "n'est plus dans tes favoris",
    deleteFav: 'Retirer des favoris\u00a0:',
    noFav: 'Aucun membre en favori',
    addFavInfo: "Ouvre les infos d'un profil et touche l'étoile pour le garder ici",
    noFavContent: 'Aucun contenu en favori',
    addFavInfo2: 'Reste appuyé sur un contenu et ajoute-le aux favoris pour le retrouver ici',
    answeredToday: "question répondue aujourd'hui|questions répondues aujourd'hui",
    createdToday: "contenu créé aujourd'hui|contenus créés aujourd'hui",
  },
  {
    deletedFav: 'is no longer in your favourites',
    deleteFav: 'Remove from favourites:',
    noFav: 'No favourite members',
    addFavInfo: "Open a profile's information and tap the star to keep it here",
    noFavContent: 'No favourite posts',
    addFavInfo2: 'Press and hold a post and add it to your favourites to find it here',
    answeredToday: 'question answered today|questions answered today',
    createdToday: 'post created today|posts created today',
  },
);

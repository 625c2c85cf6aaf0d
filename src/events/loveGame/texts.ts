import { section } from '../../shared/words/texts';

export const LoveGame = section(
  {
    adultsOnly: 'Le Love Game est réservé aux adultes',
    adultsOnlyDesc: 'Tu pourras y entrer à tes 18 ans. En attendant, il y a plein d’autres jeux !',
    ageUnknown: 'Quel âge as-tu ?',
    ageUnknownDesc: 'Le Love Game est réservé aux adultes : indique ta date de naissance.',
    tellAge: 'Compléter mon profil',
    amongAdults: 'Entre adultes',
    yearsOld: 'ans',
    profileOf: 'le profil de',
    match: 'Match',
    itsMatch: 'C’est un match !',
  },
  {
    adultsOnly: 'The Love Game is for adults',
    adultsOnlyDesc: 'You can come in once you are 18. Until then there are plenty of other games!',
    ageUnknown: 'How old are you?',
    ageUnknownDesc: 'The Love Game is for adults: tell us your date of birth.',
    tellAge: 'Complete my profile',
    amongAdults: 'Among adults',
    yearsOld: 'years old',
    profileOf: 'the profile of',
    match: 'Match',
    itsMatch: 'It’s a match!',
  },
);

export const RazareroHome = section(
  {
    razaReroDesc: 'Découvre des profils, like ceux qui te plaisent, et écris à tes matchs',
    registered: 'Tu participes au Love Game !',
    unregistered: 'Tu ne participes plus au Love Game',
    beenDiscovered: 't’a liké !',
    showLikes: 'Touche une photo pour découvrir qui t’a liké',
    hidden: 'Like à découvrir',
    noLike: 'Pas encore de like',
    noMatch: 'Pas encore de match',
    noneDesc: 'Découvre des profils : les likes viennent en likant',
    editInfos: 'Modifier mes infos',
    unregister: 'Me désinscrire',
    start: 'Commencer',
    toDiscoverUsers: 'à découvrir des profils',
    problem: 'Un problème est survenu',
    backLater: 'Je reviens plus tard',
    discoverLike: 'Découvre qui t’a liké',
    paygigs: 'Découvrir',
  },
  {
    razaReroDesc: 'Discover profiles, like those you fancy, and write to your matches',
    registered: 'You are in the Love Game!',
    unregistered: 'You have left the Love Game',
    beenDiscovered: 'likes you!',
    showLikes: 'Touch a photo to find out who likes you',
    hidden: 'A like to discover',
    noLike: 'No like yet',
    noMatch: 'No match yet',
    noneDesc: 'Discover profiles: likes come from liking',
    editInfos: 'Edit my details',
    unregister: 'Leave the game',
    start: 'Start',
    toDiscoverUsers: 'discovering profiles',
    problem: 'There is a problem',
    backLater: 'I’ll come back later',
    discoverLike: 'Find out who likes you',
    paygigs: 'Find out',
  },
);

export const RazareroSwipe = section(
  {
    like: 'Liker',
    pass: 'Passer',
    unableSwipe: 'Tu ne peux plus liker pour le moment',
    noMoreUsers: 'Tu as vu tous les profils pour le moment. Reviens plus tard !',
  },
  {
    like: 'Like',
    pass: 'Pass',
    unableSwipe: 'You can’t like any more for now',
    noMoreUsers: 'You have seen every profile for now. Come back later!',
  },
);

export const RazareroProfile = section(
  {
    seeOnRozider: 'Voir sur Rozider',
    message: 'Message',
    gone: 'Ce profil n’est plus dans le Love Game',
  },
  {
    seeOnRozider: 'See on Rozider',
    message: 'Message',
    gone: 'This profile has left the Love Game',
  },
);

export const RazareroSettings = section(
  {
    interestBy: 'Je veux rencontrer',
    male: 'Des hommes',
    female: 'Des femmes',
    both: 'Les deux',
    groupAge: 'Leur âge',
    hobbiesCat: 'Mes centres d’intérêt',
    tooMuchHobbies: 'Tu peux en choisir cinq',
    atLeast: 'Choisis-en au moins trois',
    myInfos: 'Mon nom, ma photo et ma bio',
  },
  {
    interestBy: 'I would like to meet',
    male: 'Men',
    female: 'Women',
    both: 'Both',
    groupAge: 'Their age',
    hobbiesCat: 'My interests',
    tooMuchHobbies: 'You can choose five',
    atLeast: 'Choose at least three',
    myInfos: 'My name, photo and bio',
  },
);

/*
 * Holds the wording of the profile sheets, one section per sheet, with the French texts first and
 * the English ones second. A sheet passes its section to useTexts and reads the texts by key, so a
 * key has to be present in both languages. Many texts are parts of sentences that a component
 * joins around a name or a number, so their first letter, last word and punctuation depend on what
 * stands next to them.
 */
import { section } from '../../shared/words/texts';

export const StoryOrPicture = section(
  { show: 'Afficher', seeStory: 'Voir la story', showPP: 'Voir la photo de profil' },
  { show: 'Show', seeStory: 'See the story', showPP: 'See the profile picture' },
);

/**
 * vovUserDesc2 describes the same gesture as vovDesc in VovCount, holding the 👀 Vov button down on
 * the profile picture. If the gesture changes, both have to follow, in both languages.
 */
export const AboutVov = section(
  {
    vovUser: 'Envoie un Vov !',
    vovUserDesc: 'Un petit coucou en passant, sans rien avoir à écrire.',
    vovUserDesc2: 'Ouvre la photo de profil et maintiens le bouton 👀 Vov appuyé.',
  },
  {
    vovUser: 'Send a Vov!',
    vovUserDesc: 'A little hello that says you stopped by, without having to write a word.',
    vovUserDesc2: 'Open the profile picture, then press and hold the 👀 Vov button.',
  },
);

/**
 * receive stands between a name and a number, hence the small letter and no full stop. vovDesc is
 * shown as a paragraph of its own and is written as whole sentences.
 */
export const VovCount = section(
  {
    receive: 'a reçu',
    vovDesc:
      'Un Vov est un petit coucou. Pour en envoyer un, ouvre une photo de profil et maintiens le bouton 👀 Vov appuyé.',
  },
  {
    receive: 'has received',
    vovDesc:
      'A Vov is a little hello. To send one, open a profile picture, then press and hold the 👀 Vov button.',
  },
);

/**
 * goSocialFollow is the label of the button that leaves for PremiumProfileVisit; the other two are
 * the title and text of the dialog.
 */
export const WhoVisits = section(
  {
    whoSeeProfile: 'Qui regarde ton profil ?',
    whoSeeProfileDesc: 'Visites, Vov, désabonnements : découvre ce qui se passe autour de toi.',
    goSocialFollow: 'Découvrir',
  },
  {
    whoSeeProfile: 'Who looks at your profile?',
    whoSeeProfileDesc: 'Visits, Vov, unfollows: find out what goes on around you.',
    goSocialFollow: 'Find out',
  },
);

/**
 * profileMusicDesc has no subject because the sheet puts the name and a space before it. cutSound
 * is shown while the song is heard and enableSound while it is muted, so both are worded as
 * actions.
 */
export const Song = section(
  {
    profileMusic: 'Musique de profil',
    profileMusicDesc: 'a choisi cette musique pour son profil',
    cutSound: 'Couper',
    enableSound: 'Écouter',
  },
  {
    profileMusic: 'Profile song',
    profileMusicDesc: 'chose this song for their profile',
    cutSound: 'Mute',
    enableSound: 'Listen',
  },
);

/**
 * order1 is newest first and order2 oldest first. The keys carry just the number, so swapping the
 * texts would turn the meaning round without a type error.
 */
export const Filter = section(
  {
    contentToShow: 'Contenus à afficher',
    all: 'Tout',
    polls: 'Sondages',
    contents: 'Publications',
    plage: 'Période',
    none: 'Aucune date',
    dateMin: 'Date minimum',
    dateMax: 'Date maximum',
    orderContents: 'Ordre',
    order1: "Les plus récents d'abord",
    order2: "Les plus anciens d'abord",
  },
  {
    contentToShow: 'Posts to show',
    all: 'All',
    polls: 'Polls',
    contents: 'Posts',
    plage: 'Dates',
    none: 'No date',
    dateMin: 'Earliest date',
    dateMax: 'Latest date',
    orderContents: 'Order',
    order1: 'Newest first',
    order2: 'Oldest first',
  },
);

export const Calendar = section(
  { earlier: 'Mois précédent', later: 'Mois suivant' },
  { earlier: 'Previous month', later: 'Next month' },
);

/**
 * The colon is part of the text because French sets a space before it and English does not.
 */
export const PhotoEntry = section(
  { theme: 'Thème :', seeMore: 'Voir plus', like: "J'aime", likers: 'Likes' },
  { theme: 'Theme:', seeMore: 'See more', like: 'Like', likers: 'Likes' },
);

/**
 * Several of these are halves with room for a name: addFav and toFavorites read "Add Léa to your
 * favourites", and explain1 stops where the name comes, with explain2 going on after it. Reword
 * the halves as a pair.
 */
export const AddFavorite = section(
  {
    addFav: 'Ajouter',
    toFavorites: 'à tes favoris',
    addedFav: 'est dans tes favoris',
    explain1: "Cela te permettra d'accéder rapidement au profil de",
    explain2:
      'via le menu utilisateur dans "Mes favoris", il ne saura pas que tu l\'as ajouté sauf s\'il dispose du grade V.I.P',
    add: 'Ajouter',
  },
  {
    addFav: 'Add',
    toFavorites: 'to your favourites',
    addedFav: 'is one of your favourites',
    explain1: 'This will allow you to quickly access',
    explain2:
      'profile via the user menu in "My Favorites", he won\'t know you’ve added him except if he has V.I.P mode',
    add: 'Add',
  },
);

/**
 * ask and inBFF enclose a name, as in "Ask Léa to be your BFF". BFFSended ends on "to" and needs a
 * name after it.
 */
export const AskBestFriend = section(
  {
    BFFDesc: 'Meilleurs amis',
    BFFDesc2: 'Choisis le nom de votre duo. Il apparaîtra sur vos deux profils.',
    ask: 'Demander',
    inBFF: 'en BFF',
    BFFStatus: 'Choisis un nom pour votre duo',
    BFFSended: 'Ta demande a été envoyée à',
  },
  {
    BFFDesc: 'Best friends',
    BFFDesc2: 'Choose a name for the two of you. It will show on both profiles.',
    ask: 'Ask',
    inBFF: 'to be your BFF',
    BFFStatus: 'Choose a name for the two of you',
    BFFSended: 'Your request has been sent to',
  },
);

/**
 * The promise is in three parts after byAccept: a name goes before byAcceptIn, and what that
 * person will be goes between byAcceptIn and byAcceptIn2. wantBFF follows a name, while nowBFF
 * comes before one.
 */
export const AnswerBestFriend = section(
  {
    wantBFF: 'veut être ton BFF',
    byAccept: 'Si tu acceptes,',
    byAcceptIn: 'sera ton',
    byAcceptIn2: 'et ce sera écrit sur vos deux profils.',
    accept: 'Accepter',
    refuse: 'Refuser',
    nowBFF: 'Tu es maintenant BFF avec',
    refusedBFF: 'Demande refusée',
  },
  {
    wantBFF: 'wants to be your BFF',
    byAccept: 'If you accept,',
    byAcceptIn: 'will be your',
    byAcceptIn2: 'and both of your profiles will say so.',
    accept: 'Accept',
    refuse: 'Decline',
    nowBFF: "You're now BFF with",
    refusedBFF: 'Request declined',
  },
);

/**
 * A name fits between byBlocking and byBlocking2, which is why the second begins with a small
 * letter. It lists the effects on both sides, and neither language ends it with a full stop.
 */
export const Block = section(
  {
    block: 'Bloquer',
    byBlocking: 'En bloquant',
    byBlocking2:
      'vous ne pourrez plus vous écrire ni voir vos contenus, et votre conversation sera supprimée',
  },
  {
    block: 'Block',
    byBlocking: 'Once you block',
    byBlocking2:
      "you can no longer write to each other or see each other's posts, and your conversation is deleted",
  },
);

/**
 * The wording gives no reason for the refusal, just that following is not possible at the moment.
 */
export const FollowRefused = section(
  {
    blockedAction: 'Action impossible',
    blockedActionDesc: "Tu ne peux pas t'abonner à ce membre pour le moment.",
  },
  {
    blockedAction: "That didn't work",
    blockedActionDesc: "You can't follow this member at the moment.",
  },
);

import { section } from '../../shared/words/texts';

export const Actions = section(
  {
    song: 'Musique du profil',
    listen: 'Écouter sa bio audio',
    stop: 'Arrêter sa bio audio',

    holdToVov: 'Maintiens appuyé pour envoyer un Vov',
    vovSended: 'Tu as envoyé un Vov à',
    vovSended2: '👀',
    like: "J'aime cette photo",
    likers: 'Likes',
    editProfilePicture: 'Modifier ma photo de profil',

    askActivity: 'Demander à voir son activité',
    askActivityCancel: 'Annuler ma demande',
  },
  {
    song: 'Profile song',
    listen: 'Listen to their audio bio',
    stop: 'Stop their audio bio',

    holdToVov: 'Press and hold to send a Vov',
    vovSended: 'You have sent a Vov to',
    vovSended2: '👀',
    like: 'Like this picture',
    likers: 'Likes',
    editProfilePicture: 'Change my profile picture',

    askActivity: 'Ask to see their activity',
    askActivityCancel: 'Cancel my request',
  },
);

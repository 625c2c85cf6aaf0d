import { section } from '../../shared/words/texts';

export const Film = section(
  {
    play: 'Lire',
    pause: 'Pause',
    mute: 'Couper le son',
    unmute: 'Remettre le son',
    position: 'Position dans la vidéo',
    replay: 'Revoir',
    comments: 'Commentaires',
    controls: 'Afficher ou masquer les commandes',
    unplayable: 'Impossible de lire cette vidéo...',
    processing: 'La video est en cours de traitement et sera disponible dans quelques instants..',
  },
  {
    play: 'Play',
    pause: 'Pause',
    mute: 'Mute',
    unmute: 'Unmute',
    position: 'Position in the video',
    replay: 'Revoir',
    comments: 'Comments',
    controls: 'Show or hide the controls',
    unplayable: 'Impossible de lire cette vidéo...',
    processing: 'La video est en cours de traitement et sera disponible dans quelques instants..',
  },
);

import { section } from '../../shared/words/texts';

export const PollsGame = section(
  {
    welcome:
      'Répondez aux mêmes sondages en même temps, et découvrez si vous êtes sur la même longueur d’onde !',
    invite: 'Inviter',
    subjects: 'Choisir des sujets',
    allSubjects: 'Tous les sujets',
    waitingFor: 'On attend la réponse de',
    cancelInvitation: 'Annuler l’invitation',
    joining: 'Connexion avec',
    refused: 'a refusé l’invitation',
    unableCOnnect: 'Impossible de rejoindre la partie, réessayez ensemble !',
    unablePolls: 'Impossible de charger les sondages',
    unableReconnect: 'La reconnexion à la partie a échoué',
    poll: 'Sondage',
    choose: 'Choisis ta réponse',
    otherThinks: 'réfléchit encore...',
    same: 'Même avis !',
    apart: 'Pas d’accord !',
    isOver: 'Partie terminée',
    hasLeft: 'a quitté la partie',
    common: 'de réponses en commun',
  },
  {
    welcome: 'Answer the same polls at the same time, and find out whether you think alike!',
    invite: 'Invite',
    subjects: 'Choose topics',
    allSubjects: 'All topics',
    waitingFor: 'Waiting for an answer from',
    cancelInvitation: 'Cancel the invitation',
    joining: 'Connecting with',
    refused: 'has declined the invitation',
    unableCOnnect: "The game can't be joined, try again together!",
    unablePolls: "The polls can't be loaded",
    unableReconnect: 'The game could not be joined again',
    poll: 'Poll',
    choose: 'Choose your answer',
    otherThinks: 'is still thinking...',
    same: 'You think alike!',
    apart: "You don't agree!",
    isOver: 'The game is over',
    hasLeft: 'has left the game',
    common: 'of your answers are the same',
  },
);

export const InterestSearch = section(
  {
    search: 'Rechercher des sujets',
    chosen: 'Sujets selectionnés',
    nothing: 'Aucun sujet',
    nothingDesc: 'Essaie avec un autre mot',
  },
  {
    search: 'Search for topics',
    chosen: 'Chosen topics',
    nothing: 'No topics',
    nothingDesc: 'Try another word',
  },
);

import { section } from '../../shared/words/texts';

/** About a conversation. */
export const MessagesInfos = section(
  {
    message: 'message',
    messages: 'messages',
    notifications: 'Notifications',
    profileOf: 'Voir le profil de ',
    profileOf2: '',
    deleteConv: 'Supprimer la conversation',
    block: 'Bloquer',
    unblock: 'Débloquer',
    medias: 'Médias',
    photo: 'Photo',
    video: 'Vidéo',
  },
  {
    message: 'message',
    messages: 'messages',
    notifications: 'Notifications',
    profileOf: 'See ',
    profileOf2: '’s profile',
    deleteConv: 'Delete the conversation',
    block: 'Block',
    unblock: 'Unblock',
    medias: 'Media',
    photo: 'Photo',
    video: 'Video',
  },
);

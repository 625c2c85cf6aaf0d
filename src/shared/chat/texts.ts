import { section } from '../words/texts';

/** What all chats say. */
export const Chat = section(
  {
    copied: 'Message copié',
    copy: 'Copier',
    newest: 'Aller au dernier message',
    notSent: 'Pas envoyé',
    reSend: 'Renvoyer',
    wasSent: 'Trop tard pour arrêter : ton message est déjà arrivé',
    wait1: "Merci d'attendre la fin du traitement (",
    wait2: '%)',
  },
  {
    copied: 'Message copied',
    copy: 'Copy',
    newest: 'Go to the latest message',
    notSent: 'Not sent',
    reSend: 'Send again',
    wasSent: 'Too late to stop it: your message has already arrived',
    wait1: 'Please wait until it is ready (',
    wait2: '%)',
  },
);

export const PartyChat = section(
  { chat: 'Discussion', message: 'Ton message…' },
  { chat: 'Chat', message: 'Your message…' },
);

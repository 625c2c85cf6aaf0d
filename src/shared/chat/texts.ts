import { section } from '../words/texts';

/** What all chats say. */
export const Chat = section(
  {
    notSent: 'Pas envoyé',
    reSend: 'Renvoyer',
    wait1: "Merci d'attendre la fin du traitement (",
    wait2: '%)',
  },
  {
    notSent: 'Not sent',
    reSend: 'Send again',
    wait1: 'Please wait until it is ready (',
    wait2: '%)',
  },
);

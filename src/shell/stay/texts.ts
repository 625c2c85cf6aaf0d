import { section } from '../../shared/words/texts';

export const Poll = section(
  {
    ban: 'Bannissement',
    suspendedAccount: 'Ton compte a été suspendu. Tu es désormais en mode lecture uniquement',
    suspendedAccountUntil: "Ton compte a été suspendu jusqu'au",
    beenDisconnect:
      'Tu as été déconnecté. Le propriétaire du compte a peut être modifié le mot de passe',
    vipAdded: "Ton V.I.P vient de t'être ajouté",
    detectiveAdded: "Ton Detective vient de t'être ajouté",
    premiumAdded: "Ton Premium vient de t'être ajouté",
    reportsWaiting: 'signalements en attente... Ouverture Auto ADMIN menu',
  },
  {
    ban: 'Suspension',
    suspendedAccount: 'Your account has been suspended. You can read, but no longer take part',
    suspendedAccountUntil: 'Your account has been suspended until',
    beenDisconnect:
      'You have been signed out. The owner of the account may have changed the password',
    vipAdded: 'You have just been given V.I.P',
    detectiveAdded: 'You have just been given Detective',
    premiumAdded: 'You have just been given Premium',
    reportsWaiting: 'reports waiting... Opening the ADMIN menu',
  },
);

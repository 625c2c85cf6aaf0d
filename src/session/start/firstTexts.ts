import { section } from '../../shared/words/texts';

/** What may have to be said before anything else can be fetched. */
export const StartUp = section(
  {
    signedOut:
      'Tu as été déconnecté. Le propriétaire du compte a peut être modifié le mot de passe',
    updateIos: "Mise à jour de Rozider disponible sur l'AppStore\u00a0!",
    updateAndroid: 'Mise à jour de Rozider disponible sur le PlayStore\u00a0!',
    unable: "Impossible d'accéder à Rozider",
    trying: 'Nouvel essai en cours…',
    disconnect: 'Deconnexion',
  },
  {
    signedOut: 'You have been signed out. The owner of the account may have changed the password',
    updateIos: 'Update available on AppStore',
    updateAndroid: 'Update available on PlayStore',
    unable: 'Unable to access Rozider',
    trying: 'Trying again…',
    disconnect: 'Disconnect',
  },
);

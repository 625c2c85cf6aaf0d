import { section } from '../../app/ui/texts';

export const StartUp = section(
  {
    signedOut:
      'Tu as été déconnecté. Le propriétaire du compte a peut être modifié le mot de passe',
    updateIos: "Mise à jour de Rozider disponible sur l'AppStore !",
    updateAndroid: 'Mise à jour de Rozider disponible sur le PlayStore !',
  },
  {
    signedOut: 'You have been signed out. The owner of the account may have changed the password',
    updateIos: 'Update available on AppStore',
    updateAndroid: 'Update available on PlayStore',
  },
);

import { section } from '../words/texts';

/** What the shared pieces say by themselves, mostly to those who listen to the screen. */
export const Pieces = section(
  {
    back: 'Retour',
    clear: 'Effacer',
    showPassword: 'Afficher le mot de passe',
    hidePassword: 'Masquer le mot de passe',
    dateFormat: 'JJ-MM-AAAA',
    from: 'de',
    to: 'à',
  },
  {
    back: 'Back',
    clear: 'Clear',
    showPassword: 'Show the password',
    hidePassword: 'Hide the password',
    dateFormat: 'DD-MM-YYYY',
    from: 'from',
    to: 'to',
  },
);

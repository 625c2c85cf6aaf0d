import { section } from '../../shared/words/texts';

export const BlockedAccounts = section(
  {
    blocked: 'Bloqués',
    hidden: 'Masqués',
    noUser: 'Personne ici',
    noUser2: "Tu n'as bloqué aucun compte",
    noUser3: "Tu n'as masqué les contenus de personne",
    unmask: 'Réafficher',
  },
  {
    blocked: 'Blocked',
    hidden: 'Hidden',
    noUser: 'Nobody here',
    noUser2: "You haven't blocked any account",
    noUser3: "You haven't hidden anybody's posts",
    unmask: 'Show again',
  },
);

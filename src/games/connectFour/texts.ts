import { section } from '../../shared/words/texts';

export const ConnectFour = section(
  {
    welcome: 'Aligne quatre pions avant ton adversaire : en ligne, en colonne ou en diagonale.',
    invited: "t'invite à jouer Puissance 4",
    column: 'Colonne',
    pionError: 'Cette colonne est pleine, choisis-en une autre',
    rules: 'Les règles du Puissance 4',
    rules2: 'Chacun son tour, les joueurs laissent tomber un pion dans une des sept colonnes.',
    rules3: 'Tu as 60 secondes pour jouer. Si tu laisses passer le temps, ton adversaire gagne.',
    rules4: 'Le premier qui aligne quatre pions remporte la partie !',
  },
  {
    welcome: 'Line up four discs before your opponent: in a row, a column or a diagonal.',
    invited: 'invites you to play Connect Four',
    column: 'Column',
    pionError: 'This column is full, choose another one',
    rules: 'The rules of Connect Four',
    rules2: 'The players take turns to drop a disc into one of the seven columns.',
    rules3: 'You have 60 seconds to play. If you let the time run out, your opponent wins.',
    rules4: 'The first to line up four discs wins the game!',
  },
);

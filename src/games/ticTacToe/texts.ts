import { section } from '../../shared/words/texts';

export const TicTacToe = section(
  {
    welcome: 'Aligne trois symboles avant ton adversaire : en ligne, en colonne ou en diagonale.',
    invited: "t'invite à jouer TicTacToe",
    cell: 'Case',
    rules: 'Les règles du Tic Tac Toe',
    rules2: 'Chacun son tour, les joueurs posent leur symbole dans une case libre de la grille.',
    rules3: 'Tu as 30 secondes pour jouer. Si tu laisses passer le temps, ton adversaire gagne.',
    rules4: 'Le premier qui aligne trois symboles remporte la partie !',
  },
  {
    welcome: 'Line up three marks before your opponent: in a row, a column or a diagonal.',
    invited: 'invites you to play TicTacToe',
    cell: 'Square',
    rules: 'The rules of Tic Tac Toe',
    rules2: 'The players take turns to put their mark into a free square of the grid.',
    rules3: 'You have 30 seconds to play. If you let the time run out, your opponent wins.',
    rules4: 'The first to line up three marks wins the game!',
  },
);

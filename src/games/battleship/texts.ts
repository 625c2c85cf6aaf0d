import { section } from '../../shared/words/texts';

export const Battleship = section(
  {
    welcome:
      'Bienvenue dans la Bataille Navale. Le but est de faire couler les 5 navires de ton adversaire en premier !',
    invited: "t'invite à jouer à la Bataille Navale",
    placeShip: 'Place tes navires !',
    placeShipDesc:
      'Appuie simplement pour les pivoter, glisse et déposes où tu veux pour les déplacer',
    ready: 'Prêt',
    waitingFor: 'En attente de',
    hit: 'Touché !',
    missed: 'Raté',
    square: 'Case',
    boat: 'Navire de',
    squares: 'cases',
    afloat: 'à flot',
    rules: 'RÈGLES DE LA BATAILLE NAVALE',
    rules2:
      "Chaque joueur commence par positionner ses navires sur une grille de 10x10, soit à la verticale, soit à l'horizontale.",
    rules3: 'Tu dois jouer dans les 30 secondes où tu seras considéré comme perdant',
    rules4: "Lorsqu'un navire complet est touché, il apparaitra sur la grille",
    rules5: 'Listes des navires',
  },
  {
    welcome: "Welcome to Battleship. Be the first to sink your opponent's 5 ships!",
    invited: 'invites you to play Battleship',
    placeShip: 'Place your ships!',
    placeShipDesc: 'Tap a ship to turn it, drag it and drop it where you want it',
    ready: 'Ready',
    waitingFor: 'Waiting for',
    hit: 'Hit!',
    missed: 'Missed',
    square: 'Square',
    boat: 'Ship of',
    squares: 'squares',
    afloat: 'afloat',
    rules: 'THE RULES OF BATTLESHIP',
    rules2: 'Each player first places their ships on a grid of 10x10, vertically or horizontally.',
    rules3: 'You have to play within 30 seconds, or you lose the game',
    rules4: 'Once a whole ship has been hit, it appears on the grid',
    rules5: 'The ships',
  },
);

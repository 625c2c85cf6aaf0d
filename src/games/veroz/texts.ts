import { section } from '../../shared/words/texts';

export const Veroz = section(
  {
    welcome: 'Trouve le mot avant ton adversaire : vous jouez sur la même grille, chacun son tour.',
    firstWin: 'À gagner pour le premier du classement :',
    premium: 'le grade Premium',
    noRanks: "Personne n'est encore classé : à toi de jouer !",
    needFill: 'Complète la ligne avant de la valider',
    tour: 'Le tour de',
    skip: 'est passé : à toi !',
    skipped: 'Temps écoulé, ton tour est passé',
    wordWas: 'Le mot était',
    erase: 'Effacer',
    validate: 'Valider',
    row: 'Ligne',
    placed: 'bien placée',
    elsewhere: 'ailleurs dans le mot',
    absent: 'absente du mot',
    rules: 'Les règles du Veroz',
    rules2:
      'Les deux joueurs cherchent le même mot sur la même grille. Sa première lettre est donnée.',
    rules3: 'Chacun son tour, vous remplissez une ligne en 60 secondes et vous la validez avec ✓.',
    rules4: 'Si tu laisses passer le temps, ta ligne est perdue et ton adversaire joue.',
    rules5: 'Chaque ligne donne des indices, par exemple :',
    rules6:
      'Vert et carré : la lettre est bien placée. Gris et rond : elle est ailleurs dans le mot. Le premier qui trouve le mot gagne ; après huit lignes, personne ne gagne.',
  },
  {
    welcome: 'Find the word before your opponent: you play on the same grid, in turn.',
    firstWin: 'First place wins:',
    premium: 'the Premium grade',
    noRanks: 'Nobody is ranked yet: your turn to play!',
    needFill: 'Fill the row before you confirm it',
    tour: 'The turn of',
    skip: 'is over: go ahead!',
    skipped: 'Time is up, your turn is over',
    wordWas: 'The word was',
    erase: 'Erase',
    validate: 'Confirm',
    row: 'Row',
    placed: 'in its place',
    elsewhere: 'elsewhere in the word',
    absent: 'not in the word',
    rules: 'The rules of Veroz',
    rules2:
      'Both players look for the same French word on the same grid. Its first letter is given.',
    rules3: 'In turn, you fill a row within 60 seconds and confirm it with ✓.',
    rules4: 'If you let the time run out, your row is lost and your opponent plays.',
    rules5: 'Each row gives hints, for instance:',
    rules6:
      'Green and square: the letter is in its place. Grey and round: it is elsewhere in the word. The first to find the word wins; after eight rows nobody does.',
  },
);

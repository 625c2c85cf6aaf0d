import { section } from '../../shared/words/texts';

export const Rezizido = section(
  {
    rezizidoDesc:
      'Rezizido est un mini evénement qui apparait aléatoirement dans la journée qui permet de gagner des Doro en misant sur pile ou face. Si le côté que tu choisis est le bon tu remporteras le nombre de Doro misé multiplié par la côte',
    rezizidoDesc2:
      'Selectionne PILE ou FACE pour ensuite choisir le nombre de Doro que tu veux miser',
    odds: 'Cote',
    heads: 'PILE',
    tails: 'FACE',
    result: 'Résultat',
    congrat: '🔥 Félicitations',
    lost: '❌ Défaite',
    youWon: 'Tu remportes',
    youLost: 'Tu as malheureusement perdu',
    betOn: 'Mise sur',
    betMax: 'Mise de Doro max',
    winProb: 'Gains probable',
    stake: 'Miser',
    staked: 'Ta mise',
    participants: 'participant|participants',
    drawing: 'La pièce tourne…',
    cameUp: 'C’est',
    noResult: 'Le résultat n’est pas arrivé. Ta mise est bien comptée.',
  },
  {
    rezizidoDesc:
      'Rezizido is a mini event that appears at random moments of the day and lets you win Doro by betting on heads or tails. If you choose the right side, you win your bet multiplied by the odds',
    rezizidoDesc2: 'Pick HEADS or TAILS, then choose how many Doro you want to bet',
    odds: 'Odds',
    heads: 'HEADS',
    tails: 'TAILS',
    result: 'Result',
    congrat: '🔥 Congratulations',
    lost: '❌ Defeat',
    youWon: 'You win',
    youLost: 'Unfortunately you lost',
    betOn: 'Bet on',
    betMax: 'Maximum bet',
    winProb: 'Possible winnings',
    stake: 'Bet',
    staked: 'Your bet',
    participants: 'participant|participants',
    drawing: 'The coin is spinning…',
    cameUp: 'It is',
    noResult: 'The result hasn’t arrived. Your bet does count.',
  },
);

import { section } from '../../shared/words/texts';

export const TovreGameRanks = section(
  {
    ranks: ': classement',
    today: "Aujourd'hui",
    month: 'Ce mois-ci',
    main: 'Général',
    desc: 'Le classement repart de zéro chaque mois',
    noRanks: "Personne n'a encore gagné aujourd'hui au",
    noRanksMonth: "Personne n'a encore gagné ce mois-ci au",
    noRanksMain: "Personne n'a encore gagné au",
    backLater: 'Joue une partie ou reviens plus tard !',
  },
  {
    ranks: 'ranking',
    today: 'Today',
    month: 'This month',
    main: 'All time',
    desc: 'The ranking starts anew each month',
    noRanks: 'Nobody has won yet today at',
    noRanksMonth: 'Nobody has won yet this month at',
    noRanksMain: 'Nobody has won yet at',
    backLater: 'Play a game, or come back later!',
  },
);

export const QuizzRanks = section({ title: 'VQuizz : classement' }, { title: 'VQuizz ranking' });

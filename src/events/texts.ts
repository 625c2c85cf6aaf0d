import { section } from '../shared/words/texts';

export const Stakes = section(
  {
    amount: 'Montant',
    empty: 'Entre un nombre de Doro, à partir de 1',
    notWhole: 'Entre un nombre entier de Doro',
    tooMuch: 'C’est plus que tu n’as. Il te reste',
  },
  {
    amount: 'Amount',
    empty: 'Enter a number of Doro, from 1',
    notWhole: 'Enter a whole number of Doro',
    tooMuch: 'That is more than you have. You have',
  },
);

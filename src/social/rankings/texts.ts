import { section } from '../../shared/words/texts';

export const Ranks = section(
  {
    cat1: 'Les plus actifs',
    cat2: 'Les plus riches en Doro',
    cat3: 'Les plus Vovés',
    cat4: 'Les plus mis en favoris',
    cat6: 'Les plus questionnés',
    cat7: 'Les rois du Top sondage',
    empty: "Personne n'est encore classé ici",
  },
  {
    cat1: 'The most active',
    cat2: 'The richest in Doro',
    cat3: 'The most Vovs',
    cat4: 'Everybody’s favourites',
    cat6: 'The most questioned',
    cat7: 'Top poll champions',
    empty: 'Nobody is ranked here yet',
  },
);

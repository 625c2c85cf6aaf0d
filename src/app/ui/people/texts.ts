import { section } from '../texts';

export const UserShow = section(
  { follow: 'Suivre', following: 'Suivi', requested: 'Demandé' },
  { follow: 'Follow', following: 'Following', requested: 'Requested' },
);

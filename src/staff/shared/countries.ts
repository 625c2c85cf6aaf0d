/** Countries as the service writes them. From these come most of the fake accounts. */
const watched = ['Ivory Coast', 'Benin', 'Cameroon', 'Nigeria', 'Germany', 'Togo', 'Niger'];

const known = [
  ...watched,
  ...['France', 'Belgium', 'Switzerland', 'Dominican Republic', 'Morroco', 'Algeria', 'Senegal'],
  ...['Democratic Republic of the Congo', 'Mali', 'DR Congo', 'Madagascar', 'Haiti', 'Gabon'],
  ...['Djibouti', 'Tunisia'],
];

export const isWatched = (country: string) => watched.includes(country);

/** Members come from there every day: it needn't be said. */
export const isKnown = (country: string) => known.includes(country);

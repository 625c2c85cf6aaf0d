import type { Language } from '../../shared/words/texts';

/** In French and, where it differs, in English. The service keeps the French one. */
const hobbies: readonly (readonly [string, string?])[] = [
  ['Art'],
  ['Animés', 'Anime'],
  ['Cosplay'],
  ['Café', 'Coffee'],
  ['Musique', 'Music'],
  ['Quiz'],
  ['Balades', 'Walks'],
  ['Shopping'],
  ['Brunch'],
  ['Plantes', 'Plants'],
  ['Photo', 'Photography'],
  ['Course à pied', 'Running'],
  ['E-sports'],
  ['Blogs'],
  ['Politique', 'Politics'],
  ['Ski'],
  ['Bénévolat', 'Volunteering'],
  ['Crossfit'],
  ['Bricolage', 'DIY'],
  ['Randonnée', 'Hiking'],
  ['Festivals'],
  ['Boire un verre', 'Going for a drink'],
  ['Pêche', 'Fishing'],
  ['Motos', 'Motorbikes'],
  ['Podcasts'],
  ['Netflix'],
  ['Théâtre', 'Theatre'],
  ['Natation', 'Swimming'],
  ['Nature'],
  ['Sports'],
  ['Thé', 'Tea'],
  ['Jeux de société', 'Board games'],
  ['Écologie', 'Ecology'],
  ['Snowboard'],
  ['Écriture', 'Writing'],
  ['Sneakers'],
  ['Cuisine', 'Cooking'],
  ['Mode', 'Fashion'],
  ['Faire la fête', 'Parties'],
  ['Jeux vidéo', 'Video games'],
  ['Karaoké', 'Karaoke'],
  ['Rencontres', 'Meeting people'],
  ['Pâtisserie', 'Baking'],
  ['Végétarien', 'Vegetarian'],
  ['Tennis'],
  ['Disney'],
  ['Fitness'],
  ['Humour', 'Comedy'],
  ['Football'],
  ['BBQ'],
  ['Vegan'],
  ['Surf'],
  ['Golf'],
  ['Instagram'],
  ['Yoga'],
  ['Navigation', 'Sailing'],
  ['Voyages', 'Travel'],
  ['Escalade', 'Climbing'],
  ['Tatouages', 'Tattoos'],
  ['Skateboarder'],
  ['Sushi'],
  ['Jardinage', 'Gardening'],
  ['Astrologie', 'Astrology'],
  ['Expositions', 'Exhibitions'],
  ['Musées', 'Museums'],
  ['Gastronomie', 'Fine food'],
  ['Vélo', 'Cycling'],
  ['Vin', 'Wine'],
  ['Lecture', 'Reading'],
  ['Cinéma', 'Cinema'],
];

export const allHobbies = hobbies.map(([french]) => french);

const english = new Map(hobbies.map(([french, translated]) => [french, translated ?? french]));
const french = new Map([...english].map(([kept, translated]) => [translated, kept]));

/** Earlier versions saved an English member's hobbies in English. */
export const hobbyKept = (hobby: string) => french.get(hobby) ?? hobby;

export function hobbyIn(language: Language, hobby: string) {
  const kept = hobbyKept(hobby);
  return language === 'FR' ? kept : (english.get(kept) ?? kept);
}

import { Letters } from './Letter';

/** Letters around the logo. */
export const pieces = [...'VEROZ'].map((letter, place) => (
  <Letters
    key={letter}
    of={[{ letter, hint: place % 2 ? 'elsewhere' : 'placed' }]}
    size={place % 2 ? 32 : 44}
  />
));

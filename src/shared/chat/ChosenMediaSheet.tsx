/** Fetched by itself: other sheets are made of the same piece. */
export { default } from './ChosenMedia';

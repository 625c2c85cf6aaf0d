/** The form as a sheet of its own; other sheets have it in theirs. */
export { LineForm as default } from './LineForm';

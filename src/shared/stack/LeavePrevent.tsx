/** The question as a sheet of its own; other sheets have it in theirs. */
export { LeaveQuestion as default } from './LeaveQuestion';

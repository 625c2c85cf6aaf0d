/** The picker by itself. Others have it in a sheet of their own, so it can't be what is fetched. */
export { default } from './SongPicker';

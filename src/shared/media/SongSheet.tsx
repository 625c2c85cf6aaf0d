/**
 * The picker as a sheet. The night room's sheet imports the picker itself, and a file that is
 * imported can't be fetched by itself, too: `scripts/web/splitCommon.js` tells why.
 */
export { default } from './SongPicker';

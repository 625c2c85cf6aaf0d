import { sounds } from '../world/catalogues';

/** The sound box, with addresses that the caller can reach. */
export const soundRecords = (here: string) =>
  sounds.map(({ file, ...sound }) => ({
    ...sound,
    url: `${here}/app/medias/contents/lives/sounds/${file}`,
  }));

import type { Sound } from '../world/catalogues';
import { sounds } from '../world/catalogues';
import type { Member } from '../world/types';
import { hasGrade } from './grades';

/** The sound box, with addresses that the caller can reach. */
export const soundRecords = (here: string) =>
  sounds.map(({ file, ...sound }) => ({
    ...sound,
    url: `${here}/app/medias/contents/lives/sounds/${file}`,
  }));

const mayUse = (member: Member, { id, type }: Pick<Sound, 'id' | 'type'>): boolean =>
  type === 1 ? member.sounds.includes(id) : hasGrade(member, type === 2 ? 'premium' : 'detective');

/** One that the member has bought, or that comes with their grade. */
export const soundOf = (member: Member, id: number, here = '') =>
  soundRecords(here).find((sound) => sound.id === id && mayUse(member, sound));

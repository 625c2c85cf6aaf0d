import { list, record, text } from '../../shared/net/shapes';
import { SoundInfo } from '../../shared/state/records';
import { fromStart } from '../../shared/state/told';

/** Every sound effect, and the ids of those that the member has bought. */
export const SoundBox = record({ sounds: list(SoundInfo), soundsUser: list(text) });
export const soundBox = fromStart(SoundBox);

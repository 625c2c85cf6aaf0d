import type { NewMessage } from '../shared/media/unsent';
import { useUnsentMessage } from '../shared/media/unsent';
import type { Shape } from '../shared/net/shapes';
import { json } from '../shared/net/shapes';

/** `voice` is any sound. */
type Files = Pick<NewMessage, 'photo' | 'voice'>;

export interface Draft<Fields> extends Files {
  fields: Fields;
  change: (fields: Partial<Fields>) => void;
  attach: (files: Partial<Files>) => void;
  /** The service has it. */
  clear: () => void;
}

/** A form that isn't sent yet: the device keeps it, whatever becomes of its screen. */
export function useDraft<Fields extends object>(
  place: string,
  shape: Shape<Fields>,
): Draft<Fields> {
  const { message, change, clear } = useUnsentMessage(place);
  const fields = json(shape)(message.text || '{}')!;
  return {
    fields,
    photo: message.photo,
    voice: message.voice,
    change: (next) => change({ text: JSON.stringify({ ...fields, ...next }) }),
    attach: (files) => change(files),
    clear,
  };
}

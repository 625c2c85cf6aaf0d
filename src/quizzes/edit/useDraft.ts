import type { Media } from '../../platform/media.types';
import { useUnsentMessage } from '../../shared/media/unsent';
import type { Shape } from '../../shared/net/shapes';
import { json } from '../../shared/net/shapes';

interface Draft<Fields> {
  fields: Fields;
  photo: Media | null;
  change: (fields: Partial<Fields>) => void;
  putPhoto: (photo: Media | null) => void;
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
    change: (next) => change({ text: JSON.stringify({ ...fields, ...next }) }),
    putPhoto: (photo) => change({ photo }),
    clear,
  };
}

import { chooseMedia } from '../shared/media/chooseMedia';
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
  pickPhoto: () => Promise<void>;
  /** The service has it. */
  clear: () => void;
}

/** A form that isn't sent yet: the device keeps it, whatever becomes of its screen. */
export function useDraft<Fields extends object>(
  place: string,
  shape: Shape<Fields>,
): Draft<Fields> {
  const { message, change, clear } = useUnsentMessage(place);
  const fieldsOf = ({ text }: Pick<NewMessage, 'text'>) => json(shape)(text || '{}')!;
  return {
    fields: fieldsOf(message),
    photo: message.photo,
    voice: message.voice,
    change: (next) => change((now) => ({ text: JSON.stringify({ ...fieldsOf(now), ...next }) })),
    attach: change,
    async pickPhoto() {
      const photo = await chooseMedia({ crop: 'free' });
      if (photo) change({ photo });
    },
    clear,
  };
}

import { chooseMedia } from '../shared/media/chooseMedia';
import type { NewMessage } from '../shared/media/unsent';
import { useUnsentMessage } from '../shared/media/unsent';
import type { Shape } from '../shared/net/shapes';
import { json } from '../shared/net/shapes';

/** A form that isn't sent yet: the device keeps it with its files, whatever becomes of its screen. */
export function useDraft<Fields extends object>(place: string, shape: Shape<Fields>) {
  const unsent = useUnsentMessage(place);
  const { message, change } = unsent;
  const fieldsOf = ({ text }: Pick<NewMessage, 'text'>) => json(shape)(text || '{}')!;
  return {
    unsent,
    fields: fieldsOf(message),
    photo: message.photo,
    /** Any sound. */
    voice: message.voice,
    change: (next: Partial<Fields>) =>
      change((now) => ({ text: JSON.stringify({ ...fieldsOf(now), ...next }) })),
    attach: (files: Partial<Pick<NewMessage, 'photo' | 'voice'>>) => change(files),
    async pickPhoto() {
      const photo = await chooseMedia({ crop: 'free' });
      if (photo) change({ photo });
    },
    /** It is on its way, also when its screen was left meanwhile. */
    sending: message.sending,
  };
}

export type Draft<Fields extends object> = ReturnType<typeof useDraft<Fields>>;

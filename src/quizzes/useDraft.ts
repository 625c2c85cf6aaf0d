import type { Sending } from '../shared/ask/sending';
import { afterFailure, startSending } from '../shared/ask/sending';
import { chooseMedia } from '../shared/media/chooseMedia';
import type { NewMessage } from '../shared/media/unsent';
import { useUnsentMessage } from '../shared/media/unsent';
import type { Upload } from '../shared/net/requests';
import { errorOf, postUpload } from '../shared/net/requests';
import type { Shape } from '../shared/net/shapes';
import { json } from '../shared/net/shapes';
import { showToast } from '../shared/ui/Toast';
import { Main } from '../shared/words/common';
import { textsNow } from '../shared/words/texts';

/** `voice` is any sound. */
type Files = Pick<NewMessage, 'photo' | 'voice'>;

export interface Draft<Fields> extends Files {
  fields: Fields;
  change: (fields: Partial<Fields>) => void;
  attach: (files: Partial<Files>) => void;
  pickPhoto: () => Promise<void>;
  /** The service has it. */
  clear: () => void;
  /** It is on its way, also when its screen was left meanwhile. */
  sending: Sending | null;
  /**
   * Sends it, and clears it once the service has it; undefined when it can't be, which the member then
   * knows. It never stands there twice: it can only have a higher id than the `newest` there before.
   */
  send: <Data>(
    newest: () => Promise<number | undefined>,
    upload: (after: number) => Upload<Data> & Required<Pick<Upload<Data>, 'arrival'>>,
  ) => Promise<Data | undefined>;
}

/** A form that isn't sent yet: the device keeps it, whatever becomes of its screen. */
export function useDraft<Fields extends object>(
  place: string,
  shape: Shape<Fields>,
): Draft<Fields> {
  const { message, change, clear } = useUnsentMessage(place);
  const { sending, sentAfter } = message;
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
    sending,
    async send(newest, upload) {
      if (sending) return undefined;
      const attempt = startSending(sentAfter);
      const { signal } = attempt.follow;
      const fail = (error: string) => {
        if (!signal.aborted) showToast(error || textsNow(Main).errorOccured);
        return undefined;
      };
      change({ sending: attempt });
      const after = sentAfter ?? (await newest());
      if (after === undefined || signal.aborted) {
        change({ sending: null });
        return fail('');
      }
      change({ sentAfter: after });
      const { arrival, ...form } = upload(after);
      const reply = await postUpload({
        ...form,
        ...attempt.follow,
        arrival: { ...arrival, unsure: attempt.again },
      });
      if (reply.outcome === 'done') {
        clear();
        return reply.data;
      }
      change({ sending: null, sentAfter: afterFailure({ ...attempt, after }, reply) });
      return fail(errorOf(reply));
    },
  };
}

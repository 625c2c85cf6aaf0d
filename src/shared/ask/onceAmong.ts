import type { AnyForm, Form, Reply } from '../net/requests';
import { isUnsure, postForm, postRequest, seenIn } from '../net/requests';
import { perStay } from '../net/session';

/** What stood there before something was sent of which nobody knows yet whether it has arrived. */
const before = perStay(new Map<string, ReadonlySet<string>>());

const patience = 8000;

/**
 * For what must not stand there twice, where an older thing may look just like it. `alike` asks for all
 * that do, first before it is sent: what has come since is the very thing. `told` makes of that what
 * its answer would have told.
 */
export function onceAmong<Row extends { id: string }, Data>(
  form: AnyForm<Data>,
  alike: Form<Row[]>,
  told: (come: Row[]) => Data,
) {
  const name = JSON.stringify([form.path, form.fields, form.files]);
  return {
    ...form,
    async post(signal?: AbortSignal, onProgress?: AnyForm['onProgress']): Promise<Reply<Data>> {
      const former = before.get(name);
      const there = former ?? (await idsIn(alike, signal));
      if (!there) return postRequest({ ...form, signal, onProgress });
      if ('outcome' in there) return there;
      before.set(name, there);
      const come = seenIn(alike, (rows) => {
        const news = rows.filter(({ id }) => !there.has(id));
        return news.length > 0 && told(news);
      });
      const arrival = { ...come, unsure: former !== undefined };
      const reply = await postRequest({ ...form, signal, onProgress, arrival });
      if (!isUnsure(reply)) before.delete(name);
      return reply;
    },
  };
}

/** null: the service doesn't tell. */
async function idsIn<Row extends { id: string }>(rows: Form<Row[]>, signal?: AbortSignal) {
  const reply = await postForm({ timeout: patience, ...rows, signal });
  if (reply.outcome === 'done') return new Set(reply.data.map(({ id }) => id));
  return reply.outcome === 'refused' || reply.isAnswered ? null : reply;
}

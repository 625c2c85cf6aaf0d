import type { Form } from '../net/requests';
import { postForm } from '../net/requests';

/** A line that broke may be back in a moment. In milliseconds. */
const pauses = [0, 1000, 3000];

/** After a missing answer, asks how things stand; undefined when the service can't be reached. */
export async function askPatiently<Data>(form: Form<Data>): Promise<Data | undefined> {
  for (const pause of pauses) {
    await new Promise((resolve) => setTimeout(resolve, pause));
    const reply = await postForm(form);
    if (reply.outcome !== 'failed') return reply.outcome === 'done' ? reply.data : undefined;
  }
  return undefined;
}

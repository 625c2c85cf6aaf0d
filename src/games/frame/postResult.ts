import type { Form, Reply } from '../../shared/net/requests';
import { postAgain } from '../../shared/net/requests';

/** In milliseconds: somebody in a tunnel has won all the same. */
const pauses = [0, 1000, 2000, 4000, 8000, 15_000, 30_000];

/** Tells the service how a party has ended, whatever the connection does and though its screen closes. */
export const postResult = <Data>(form: Form<Data>): Promise<Reply<Data>> => postAgain(form, pauses);

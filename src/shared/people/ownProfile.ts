import type { Form } from '../net/requests';
import { session } from '../net/session';
import type { Shape } from '../net/shapes';

/** The member's profile as everybody sees it: what was changed there is found though no answer came. */
export const ownProfile = <Data>(shape: Shape<Data>): Form<Data> => ({
  path: '/app/users/profile.php',
  fields: { idUser: session.idUserSession },
  bare: 'always',
  shape,
});

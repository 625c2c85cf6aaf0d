import type { Arrival, Fields } from '../net/requests';
import type { Read } from '../net/shapes';
import { changed, id, orNull, record, text } from '../net/shapes';

export const loginPath = '/app/auth/login.php';

export const SignedIn = record({ idUser: id, profileImg: text, userPseudo: text, token: text });
type SignedIn = Read<typeof SignedIn>;

/**
 * Whoever can sign in by it has that account, or that new password: so it is found where its answer
 * was lost. `told` makes that answer of what signing in brings.
 */
export const knownByLogin = <Data>(
  account: Fields,
  told: (signedIn: SignedIn) => Data,
): Arrival<Data> => ({
  look: {
    path: loginPath,
    fields: { newVersionLoginSecurity: 1, loginType: 'null', token: 'null', ...account },
    shape: orNull(changed(SignedIn, told)),
    bare: 'always',
  },
});

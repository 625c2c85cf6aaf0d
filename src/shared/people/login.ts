import type { Arrival, Fields } from '../net/requests';
import type { Read } from '../net/shapes';
import { changed, id, orNull, record, text } from '../net/shapes';

export const loginPath = '/app/auth/login.php';

export const SignedIn = record({ idUser: id, profileImg: text, userPseudo: text, token: text });
type SignedIn = Read<typeof SignedIn>;

/**
 * How to find out whether an account was made, or a password changed, although the answer was lost:
 * by signing in with it. `told` makes that answer of what signing in brings.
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

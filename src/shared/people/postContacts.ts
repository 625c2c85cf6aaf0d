import type { DataUser as User } from '../state/records';
import { DataUser } from '../state/records';
import { currentStay, session } from '../net/session';
import { mustList } from '../net/shapes';
import { offered } from './offered';

/**
 * Asks which of these contacts are members: a list, null when none is, undefined when the service
 * can't be asked. Their address carries the session's token, so it is never logged.
 */
export async function postContacts(contacts: object[]): Promise<User[] | null | undefined> {
  const stay = currentStay();
  const { serverURL, idUserSession, userTokenAccount } = session;
  const member = `idUserSession=${idUserSession}&token=${encodeURIComponent(userTokenAccount)}`;
  try {
    const response = await fetch(`${serverURL}/app/users/usersPhone.php?${member}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify([idUserSession, ...contacts]),
      signal: AbortSignal.timeout(60_000),
    });
    const found: unknown = await response.json();
    if (stay !== currentStay()) return undefined;
    const members = mustList(DataUser)(found);
    return members?.length === 0 ? null : members?.map(offered);
  } catch {
    return undefined;
  }
}

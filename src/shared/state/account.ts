import { setAnalyticsUser } from '../../platform/analytics';
import { crashReports } from '../../platform/crashReports';
import { forgetAllFiles } from '../../platform/keptFiles';
import { push } from '../../platform/push';
import { clearTexts, readText, writeTexts } from '../../platform/storage';
import { postForm } from '../net/requests';
import { endSession, session } from '../net/session';
import { giveBack, setAside } from './setAside';
import { sessionEnding } from './signals';
import { dispatch } from './store';

export interface Account {
  idUser: string;
  userPseudo: string;
  userProfileImg: string;
  userTokenAccount: string;
}

/**
 * Signs a member in on this device; false when it has no room left to remember that: then it holds until
 * the app is closed.
 */
export async function storeSession(account: Account): Promise<boolean> {
  const { idUser, userPseudo, userTokenAccount } = account;
  await giveBack(idUser);
  Object.assign(session, {
    idUserSession: idUser,
    pseudoUserSession: userPseudo,
    userTokenAccount,
  });
  return writeTexts({ isLogged: '1', ...account });
}

/**
 * Signs the member out, who wants to leave nothing here. The theme alone stays on the device; `theme` where
 * none was chosen.
 */
export async function signOut(theme: 'white' | 'auto' = 'white'): Promise<void> {
  void postForm({ path: '/app/auth/disconnect.php' });
  if (!(await readText('theme'))) await writeTexts({ theme });
  const { idUserSession } = session;
  const isStillOwn = async () => [null, idUserSession].includes(await readText('idUser'));
  await leave(isStillOwn, { keeps: 'theme' });
}

/** After the service has ended the session: nothing of the member is left but what they have yet to send. */
export async function forgetMember(): Promise<void> {
  const { userTokenAccount } = session;
  const isStillOwn = async () => ((await readText('userTokenAccount')) ?? '') === userTokenAccount;
  await leave(isStillOwn, { keeps: 'unsent' });
}

/** In another tab somebody may have signed in since: what is stored is theirs then. */
async function leave(
  isStillOwn: () => Promise<boolean>,
  { keeps }: { keeps: 'theme' | 'unsent' },
): Promise<void> {
  sessionEnding.send();
  const unsent = keeps === 'unsent' ? setAside() : null;
  // Replies still on their way are no longer wanted, whatever fails below.
  endSession();
  void push.signOut().catch(() => {});
  crashReports.setUser('');
  void setAnalyticsUser('');
  // A phone whose safe can't be read has nobody else's there.
  if (await isStillOwn().catch(() => true)) {
    const aside = await unsent?.();
    await clearTexts(keeps);
    await (aside ? writeTexts(aside) : forgetAllFiles());
  }
  dispatch({ type: 'RESET_ALL_STATE' });
}

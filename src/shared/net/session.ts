import { settings } from '../../platform/settings';
import { signal } from '../basics/signal';

/**
 * Who is signed in, and what the service handed out for this stay. Read everywhere, written by
 * start-up, sign-in, a new username or password and sign-out alone.
 */
export const session = signedOut();

function signedOut() {
  return {
    serverURL: settings.serverURL,
    /** "none" while nobody is signed in. */
    idUserSession: 'none',
    userTokenAccount: '',
    /** A new password is on its way: the service ends the old session as it takes it. */
    isRenewing: false,
    pseudoUserSession: '',
    /** Addresses of the real-time service; the first one is used. */
    socketURL: [settings.socketURL],
    colorsProfile: [] as { id: string; value: string }[],
    colorsContents: [] as string[],
    giphyKEY: '',
    /** The video resolution to ask for first. */
    videoQuality: '480p',
    nbAdsLuck: 1,
  };
}

/** Lines hear of it: what they were opened with proves nothing any more. */
export const tokenRenewed = signal();

/** A new password ends the session, and its answer brings the next one. */
export function renewSession(token: string): void {
  if (token === session.userTokenAccount) return;
  session.userTokenAccount = token;
  tokenRenewed.send();
}

export function isSignedIn(): boolean {
  return session.idUserSession !== 'none';
}

export function isMe(id: string | number): boolean {
  return String(id) === session.idUserSession;
}

let stay = 0;

/** A number that changes when a session ends: what was asked before is no longer wanted after. */
export function currentStay(): number {
  return stay;
}

/** Never comes once the session has ended meanwhile: nothing of it goes on in the next one. */
export async function duringStay<Outcome>(outcome: Promise<Outcome>): Promise<Outcome> {
  const asked = stay;
  const value = await outcome;
  return asked === stay ? value : new Promise(() => {});
}

const ownedThings: { clear: () => void }[] = [];

/** What belongs to a member alone and ends with their stay: `const known = perStay(new Map())`. */
export function perStay<Owned extends { clear: () => void }>(owned: Owned): Owned {
  ownedThings.push(owned);
  return owned;
}

/** Forgets the member; only the server's address outlives them. */
export function endSession(): void {
  stay += 1;
  ownedThings.forEach((owned) => owned.clear());
  Object.assign(session, signedOut(), { serverURL: session.serverURL });
}

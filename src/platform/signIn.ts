import type { SignIn } from './signIn.types';
import { say } from './standIn';

/** Whose accounts this build can ask for. */
export const providers = { google: true, apple: true };

/** Lets the member choose a Google account; every time anew. */
export function signInWithGoogle(): Promise<SignIn> {
  return choose('Google');
}

/** The same with Apple's account, whose web page comes back by way of the service. */
export async function signInWithApple(_serverURL: string): Promise<SignIn> {
  const choice = await choose('Apple');
  return choice.outcome === 'done' ? { ...choice, email: '' } : choice;
}

/** In a browser any e-mail address will do, and the token is signed by nobody. */
async function choose(provider: string): Promise<SignIn> {
  const { ask } = await import('./standInDialog');
  const { answer, typed } = await ask({
    title: say(`Continuer avec ${provider}`, `Continue with ${provider}`),
    field: { label: 'E-mail', value: 'camille.martin@example.com', type: 'email' },
    answers: [say('Continuer', 'Continue')],
    canCancel: true,
  });
  if (!answer) return { outcome: 'cancelled' };
  const name = typed.split('@')[0]?.replaceAll('.', ' ') ?? '';
  const token = [{ alg: 'none' }, { iss: provider, email: typed, name }].map(encode).join('.');
  return { outcome: 'done', token: `${token}.`, email: typed, name };
}

function encode(part: object): string {
  const bytes = new TextEncoder().encode(JSON.stringify(part));
  const text = btoa(String.fromCharCode(...bytes));
  return text.replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '');
}

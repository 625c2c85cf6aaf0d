import type { SignIn } from './signIn.types';

/** Reads what Apple's page sent back, if it answers the question with this state. */
export function readAppleReturn(address: string, state: string): SignIn {
  const answer = new URL(address).searchParams;
  const token = answer.get('id_token');
  if (answer.get('state') !== state) return { outcome: 'failed', code: 'state' };
  if (answer.get('error') === 'user_cancelled_authorize') return { outcome: 'cancelled' };
  if (!token) return { outcome: 'failed', code: answer.get('error') ?? 'token' };
  return { outcome: 'done', token, email: '', name: nameOf(answer.get('user')) };
}

/** Apple tells the name once, when the account is first used here. */
function nameOf(user: string | null): string {
  try {
    const { firstName, lastName } = JSON.parse(user ?? '').name;
    return firstName && lastName ? `${firstName} ${lastName}` : '';
  } catch {
    return '';
  }
}

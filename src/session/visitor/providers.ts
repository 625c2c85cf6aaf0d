import type { SignIn } from '../../platform/signIn.types';
import { signInWithApple, signInWithGoogle } from '../../platform/signIn';
import { postForm } from '../../shared/net/requests';
import { session } from '../../shared/net/session';
import { record, text } from '../../shared/net/shapes';

export type Provider = 'google' | 'apple';

/** Whom a provider vouches for. The token proves it to the service and is never kept. */
export interface ProviderAccount {
  provider: Provider;
  email: string;
  token: string;
  name: string;
}

const Verified = record({ token_array: record({ email: text }) });

/** null when the member thought better of it; a failure's code when the provider is to blame. */
export async function askProvider(
  provider: Provider,
): Promise<ProviderAccount | null | { failed: string }> {
  const asked = provider === 'google' ? signInWithGoogle() : signInWithApple(session.serverURL);
  // A phone without a browser can't show Apple's page.
  const answer: SignIn = await asked.catch(() => ({ outcome: 'failed', code: 'unknown' }));
  if (answer.outcome === 'cancelled') return null;
  if (answer.outcome === 'failed') return { failed: answer.code };
  const { token, name } = answer;
  const email = provider === 'google' ? answer.email : await emailOf(token);
  return email ? { provider, email, token, name } : { failed: '' };
}

/** Apple tells the address to the service alone. */
async function emailOf(tokenReq: string): Promise<string> {
  const reply = await postForm({
    path: '/app/auth/registerCheck.php',
    fields: { tokenReq, checkTokenAppleSignIn: 1 },
    shape: Verified,
    bare: true,
  });
  return reply.outcome === 'done' ? reply.data.token_array.email : '';
}

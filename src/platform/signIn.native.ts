import { readAppleReturn } from './appleReturn';
import { randomId } from './random';
import { settings } from './settings';
import type { SignIn } from './signIn.types';

const isIos = process.env.EXPO_OS === 'ios';

/** An iPhone asks for Apple's by itself. */
export const providers = {
  google: (isIos ? settings.googleIosClientId : settings.googleClientId) !== '',
  apple: isIos || settings.appleServiceId !== '',
};

export async function signInWithGoogle(): Promise<SignIn> {
  const { GoogleSignin, isErrorWithCode, statusCodes } =
    await import('@react-native-google-signin/google-signin');
  const forget = () => GoogleSignin.signOut().catch(() => {});
  try {
    GoogleSignin.configure({
      webClientId: settings.googleClientId,
      iosClientId: settings.googleIosClientId || undefined,
    });
    await GoogleSignin.hasPlayServices();
    await forget();
    const { data } = await GoogleSignin.signIn();
    await forget();
    if (!data) return { outcome: 'cancelled' };
    const { email, givenName, familyName } = data.user;
    const name = givenName ? [givenName, familyName].filter(Boolean).join(' ') : '';
    return { outcome: 'done', token: data.idToken ?? '', email, name };
  } catch (error) {
    const code = isErrorWithCode(error) ? error.code : 'unknown';
    return code === statusCodes.SIGN_IN_CANCELLED
      ? { outcome: 'cancelled' }
      : { outcome: 'failed', code };
  }
}

export function signInWithApple(serverURL: string): Promise<SignIn> {
  return isIos ? askPhone() : askWebPage(serverURL);
}

async function askPhone(): Promise<SignIn> {
  const apple = await import('expo-apple-authentication');
  const { EMAIL, FULL_NAME } = apple.AppleAuthenticationScope;
  try {
    const answer = await apple.signInAsync({ requestedScopes: [EMAIL, FULL_NAME] });
    const { givenName, familyName } = answer.fullName ?? {};
    if (!answer.identityToken) return { outcome: 'failed', code: 'token' };
    const name = givenName && familyName ? `${givenName} ${familyName}` : '';
    return { outcome: 'done', token: answer.identityToken, email: '', name };
  } catch (error) {
    const { code = 'unknown' } = error as { code?: string };
    return code === 'ERR_REQUEST_CANCELED' ? { outcome: 'cancelled' } : { outcome: 'failed', code };
  }
}

/** Apple's page answers the service, whose own page then calls the app by this address. */
const wayBack = 'rozider://callback_auth';

async function askWebPage(serverURL: string): Promise<SignIn> {
  const { openAuthSessionAsync } = await import('expo-web-browser');
  const state = randomId();
  const question = new URLSearchParams({
    client_id: settings.appleServiceId,
    redirect_uri: `${serverURL}/callback_auth.php`,
    response_type: 'code id_token',
    response_mode: 'form_post',
    scope: 'name email',
    state,
  });
  const result = await openAuthSessionAsync(
    `https://appleid.apple.com/auth/authorize?${question}`,
    wayBack,
  );
  return result.type === 'success' ? readAppleReturn(result.url, state) : { outcome: 'cancelled' };
}

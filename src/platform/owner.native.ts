import { authenticateAsync } from 'expo-local-authentication';
import { canUseBiometricAuthentication } from 'expo-secure-store';

export const knowsOwner = () => canUseBiometricAuthentication();

/** By finger or face, and by the phone's own code where these aren't recognised. */
export async function confirmOwner(question: string, cancel: string): Promise<boolean> {
  try {
    const { success } = await authenticateAsync({ promptMessage: question, cancelLabel: cancel });
    return success;
  } catch {
    return false;
  }
}

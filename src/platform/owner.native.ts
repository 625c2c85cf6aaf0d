import {
  canUseBiometricAuthentication,
  deleteItemAsync,
  getItemAsync,
  setItemAsync,
} from 'expo-secure-store';

/** Lies in the phone's safe, behind a finger or a face. */
const proof = 'ownerProof';

export const knowsOwner = () => canUseBiometricAuthentication();

export async function confirmOwner(question: string): Promise<boolean> {
  const options = { requireAuthentication: true, authenticationPrompt: question };
  try {
    // Android asks when it is put in, iOS when it is taken out.
    await deleteItemAsync(proof);
    await setItemAsync(proof, '1', options);
    return process.env.EXPO_OS === 'android' || (await getItemAsync(proof, options)) !== null;
  } catch {
    return false;
  }
}

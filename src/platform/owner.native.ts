import { SecurityLevel, authenticateAsync, getEnrolledLevelAsync } from 'expo-local-authentication';

/** By finger or face, and by the phone's own code wherever these can't be asked. */
export async function confirmOwner(question: string, cancel: string): Promise<boolean> {
  try {
    if ((await getEnrolledLevelAsync()) === SecurityLevel.NONE) return true;
    return (await authenticateAsync({ promptMessage: question, cancelLabel: cancel })).success;
  } catch {
    return false;
  }
}

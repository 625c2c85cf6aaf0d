import AsyncStorage from '@react-native-async-storage/async-storage';
import { AFTER_FIRST_UNLOCK, deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

/** Opens the member's account to whoever holds it: it lies in the phone's safe. */
const secret = 'userTokenAccount';
/**
 * A notification may start the app while the phone is locked. Without the token it would take the
 * member for signed out.
 */
const hide = (text: string) =>
  setItemAsync(secret, text, { keychainAccessible: AFTER_FIRST_UNLOCK });

/** Fails while the phone doesn't open its safe: what lies there isn't lost. */
export async function readText(key: string): Promise<string | null> {
  if (key !== secret) return AsyncStorage.getItem(key).catch(() => null);
  return (await getItemAsync(secret)) ?? moveToSafe();
}

export async function writeTexts(texts: Record<string, string>): Promise<boolean> {
  const { [secret]: hidden, ...open } = texts;
  const hides = hidden !== undefined;
  const former = hides ? await getItemAsync(secret).catch(() => undefined) : undefined;
  try {
    if (hides) await hide(hidden);
    await AsyncStorage.multiSet(Object.entries(open));
    return true;
  } catch {
    if (former === null) await deleteItemAsync(secret).catch(() => {});
    else if (former !== undefined) await hide(former).catch(() => {});
    return false;
  }
}

export async function removeTexts(...keys: string[]): Promise<void> {
  await AsyncStorage.multiRemove(keys).catch(() => {});
  if (keys.includes(secret)) await deleteItemAsync(secret).catch(() => {});
}

export async function clearTexts(...except: string[]): Promise<void> {
  const keys = await AsyncStorage.getAllKeys().catch(() => []);
  await removeTexts(...[secret, ...keys].filter((key) => !except.includes(key)));
}

/** A phone has the app open once. */
export function watchTexts(_listener: (key: string | null) => void): void {}

/** Earlier versions kept it among the other texts. */
async function moveToSafe(): Promise<string | null> {
  const text = await AsyncStorage.getItem(secret).catch(() => null);
  if (text !== null && (await writeTexts({ [secret]: text }))) {
    await AsyncStorage.removeItem(secret).catch(() => {});
  }
  return text;
}

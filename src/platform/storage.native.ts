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

export async function readText(key: string): Promise<string | null> {
  if (key !== secret) return AsyncStorage.getItem(key).catch(() => null);
  return (await readSafe()) ?? moveToSafe();
}

/**
 * A phone that has only just been started or updated may not open its safe at once. Whoever has no
 * token counts as signed out, and loses what they haven't sent.
 */
async function readSafe(): Promise<string | null> {
  for (const pause of [300, 1000, 0]) {
    try {
      return await getItemAsync(secret);
    } catch {
      await new Promise((resolve) => setTimeout(resolve, pause));
    }
  }
  return null;
}

export async function writeTexts(texts: Record<string, string>): Promise<boolean> {
  const { [secret]: hidden, ...open } = texts;
  const hides = hidden !== undefined;
  const former = hides ? await getItemAsync(secret).catch(() => null) : null;
  try {
    if (hides) await hide(hidden);
    await AsyncStorage.multiSet(Object.entries(open));
    return true;
  } catch {
    if (hides) await (former === null ? deleteItemAsync(secret) : hide(former)).catch(() => {});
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

/** Earlier versions kept it among the other texts. */
async function moveToSafe(): Promise<string | null> {
  const text = await AsyncStorage.getItem(secret).catch(() => null);
  if (text !== null && (await writeTexts({ [secret]: text }))) {
    await AsyncStorage.removeItem(secret).catch(() => {});
  }
  return text;
}

import { getRandomBytes } from 'expo-crypto';

export function randomId(bytes = 16): string {
  return Array.from(getRandomBytes(bytes), (byte) => byte.toString(16).padStart(2, '0')).join('');
}

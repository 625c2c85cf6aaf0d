import { Linking } from 'react-native';
import { safeLink } from './links';

export async function openLink(address: string): Promise<boolean> {
  const link = safeLink(address);
  return link !== null && Linking.openURL(link).catch(() => false);
}

import { safeLink } from './links';

/** Opens a page, a letter, a phone number or the store; false when that can't be. */
export async function openLink(address: string): Promise<boolean> {
  const link = safeLink(address);
  if (link) window.open(link, '_blank', 'noopener');
  return link !== null;
}

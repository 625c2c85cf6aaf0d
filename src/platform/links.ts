/** Addresses come from what members write, too: nothing else may reach the phone. */
const openable = ['http:', 'https:', 'mailto:', 'tel:', 'market:', 'itms-apps:'];

/** The address as it may be opened; null for any other. */
export function safeLink(address: string): string | null {
  try {
    const link = new URL(address.trim());
    return openable.includes(link.protocol) ? link.href : null;
  } catch {
    return null;
  }
}

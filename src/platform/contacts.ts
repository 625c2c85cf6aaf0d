let areOpen = false;

/** Whether the member has let the app see their contacts before. */
export async function contactsAreOpen(): Promise<boolean> {
  return areOpen;
}

/**
 * The numbers and e-mail addresses of everybody in the phone's address book, and nothing else of
 * them; null when the member keeps it to themselves. A browser has none: these numbers don't exist.
 */
export async function readContacts(): Promise<object[] | null> {
  areOpen = true;
  const numbers = ['06 39 98 00 01', '06 39 98 00 02', '06 39 98 00 03'];
  return numbers.map((number) => ({ phoneNumbers: [{ number }] }));
}

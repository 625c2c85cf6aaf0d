let areOpen = false;

/** Whether the member has let the app see their contacts before. */
export async function contactsAreOpen(): Promise<boolean> {
  return areOpen;
}

/**
 * Everybody in the phone's address book, as the phone lists them; null when the member keeps it
 * to themselves. A browser has none: these people don't exist, nor do their numbers.
 */
export async function readContacts(): Promise<object[] | null> {
  areOpen = true;
  return people.map(([name, number], index) => ({
    id: String(index + 1),
    name,
    phoneNumbers: [{ label: 'mobile', number }],
  }));
}

const people = [
  ['Camille Martin', '06 39 98 00 01'],
  ['Inès Bernard', '06 39 98 00 02'],
  ['Lucas Petit', '06 39 98 00 03'],
] as const;

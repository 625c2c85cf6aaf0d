export async function contactsAreOpen(): Promise<boolean> {
  const contacts = await import('expo-contacts/legacy');
  return (await contacts.getPermissionsAsync()).granted;
}

export async function readContacts(): Promise<object[] | null> {
  const contacts = await import('expo-contacts/legacy');
  const { granted } = await contacts.requestPermissionsAsync();
  return granted ? (await contacts.getContactsAsync()).data : null;
}

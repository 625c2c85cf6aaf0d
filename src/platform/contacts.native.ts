export async function readContacts(): Promise<object[] | null> {
  const contacts = await import('expo-contacts/legacy');
  const { granted } = await contacts.requestPermissionsAsync();
  return granted ? (await contacts.getContactsAsync()).data : null;
}

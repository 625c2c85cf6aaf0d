export async function contactsAreOpen(): Promise<boolean> {
  const contacts = await import('expo-contacts/legacy');
  return (await contacts.getPermissionsAsync()).granted;
}

export async function readContacts(): Promise<object[] | null> {
  const contacts = await import('expo-contacts/legacy');
  const { granted } = await contacts.requestPermissionsAsync();
  if (!granted) return null;
  // By these friends are found. Where they live or when they were born is nobody's business.
  const { PhoneNumbers, Emails } = contacts.Fields;
  return (await contacts.getContactsAsync({ fields: [PhoneNumbers, Emails] })).data;
}

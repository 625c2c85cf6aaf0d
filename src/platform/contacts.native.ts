export async function contactsAreOpen(): Promise<boolean> {
  const contacts = await import('expo-contacts/legacy');
  return (await contacts.getPermissionsAsync()).granted;
}

export async function readContacts(): Promise<object[] | null> {
  const contacts = await import('expo-contacts/legacy');
  const { granted } = await contacts.requestPermissionsAsync();
  if (!granted) return null;
  const { PhoneNumbers, Emails } = contacts.Fields;
  const { data } = await contacts.getContactsAsync({ fields: [PhoneNumbers, Emails] });
  // By these friends are found. Android tells more than it is asked for, which is nobody's business.
  return data.map(({ phoneNumbers, emails }) => ({
    phoneNumbers: phoneNumbers?.map(({ number, digits }) => ({ number, digits })),
    emails: emails?.map(({ email }) => ({ email })),
  }));
}

import { useState } from 'react';
import { contactsAreOpen, readContacts } from '../../platform/contacts';
import { postContacts } from './postContacts';
import type { DataUser } from '../state/records';
import { Main } from '../words/common';
import { ask } from '../ui/Dialog';
import { ContactFriends } from './texts';
import { showToast } from '../ui/Toast';
import { useTexts } from '../words/texts';

/** Finds the member's friends by the numbers in their address book, if they want that. */
export function useContactFriends() {
  const words = useTexts(ContactFriends);
  const main = useTexts(Main);
  const [busy, setBusy] = useState(false);
  const [asked, setAsked] = useState(false);
  const [friends, setFriends] = useState<DataUser[] | null>(null);

  async function search(contacts: object[]): Promise<string | undefined> {
    setBusy(true);
    const found = await postContacts(contacts);
    setBusy(false);
    // Without an answer the search is still worth a try.
    setAsked(found !== undefined);
    if (!found) return found === null ? words.noUser : main.errorOccured;
    setFriends(found);
    return undefined;
  }

  async function find() {
    const buttons = [main.accept, main.refuse];
    if (await ask({ icon: 'contacts', title: 'Contacts', text: words.contactAllow, buttons }))
      return;
    const contacts = await readContacts();
    const failure = contacts ? await search(contacts) : words.contactAllowDesc;
    if (failure) showToast(failure, 'long');
  }

  /** Without a word, where the member has opened their contacts before. */
  async function findAgain() {
    const contacts = (await contactsAreOpen()) && (await readContacts());
    if (contacts) await search(contacts);
  }

  return { busy, asked, friends, find: () => void find(), findAgain: () => void findAgain() };
}

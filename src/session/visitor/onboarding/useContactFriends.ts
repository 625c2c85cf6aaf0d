import { useState } from 'react';
import { readContacts } from '../../../platform/contacts';
import { postContacts } from '../../../app/net/postContacts';
import type { DataUser } from '../../../app/store/records';
import { Main } from '../../../app/texts';
import { ask } from '../../../app/ui/Dialog';
import { showToast } from '../../../app/ui/Toast';
import { useTexts } from '../../../app/ui/texts';
import { UserNew } from '../texts';

/** Finds the member's friends by the numbers in their address book, if they want that. */
export function useContactFriends() {
  const words = useTexts(UserNew);
  const main = useTexts(Main);
  const [busy, setBusy] = useState(false);
  const [asked, setAsked] = useState(false);
  const [friends, setFriends] = useState<DataUser[] | null>(null);

  async function search() {
    const buttons = [main.accept, main.refuse];
    if (await ask({ icon: 'contacts', title: 'Contacts', text: words.contactAllow, buttons }))
      return;
    const contacts = await readContacts();
    if (!contacts) {
      showToast(words.contactAllowDesc);
      return;
    }
    setBusy(true);
    const found = await postContacts(contacts);
    setBusy(false);
    // Without an answer the search is still worth a try.
    setAsked(found !== undefined);
    if (found === null) showToast(words.noUser);
    else if (found) setFriends(found);
    else showToast(main.errorOccured);
  }

  return { busy, asked, friends, find: () => void search() };
}

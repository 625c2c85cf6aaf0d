import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { deleteFile } from '../../platform/files';
import { onceAmong } from '../../shared/ask/onceAmong';
import type { Sending } from '../../shared/ask/sending';
import { useRequest } from '../../shared/ask/useRequest';
import { useUnsentText } from '../../shared/media/unsent';
import { closeSheet, openSheet } from '../../shared/open/openSheet';
import { useLeaveGuard } from '../../shared/open/useLeaveGuard';
import { ownProfile } from '../../shared/people/ownProfile';
import { changeOwnRecord } from '../../shared/state/ownRecord';
import { getState, useStore } from '../../shared/state/store';
import { isDate } from '../../shared/ui/isDate';
import { buzzNo } from '../../shared/ui/buzzes';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import type { Changes, Draft, FieldErrors } from './draft';
import {
  areSeen,
  birthYears,
  changesIn,
  draftOf,
  emptyPlace,
  errorsIn,
  formOf,
  Named,
  savedAsSeen,
  savedIn,
} from './draft';
import * as texts from './texts';

interface Editor {
  /** The profile as it will be. */
  draft: Draft;
  change: (changes: Changes) => void;
  /** What the service hasn't taken, and why. */
  errors: FieldErrors;
  hasChanged: boolean;
  /** Sends all that has changed, and leaves. */
  save: () => void;
  saving: boolean;
  sending: Sending | null;
}

/** What was chosen or recorded for a profile is of no use elsewhere. */
function deleteFiles(changes: Changes): void {
  for (const value of Object.values(changes)) {
    if (typeof value === 'object' && value !== null) void deleteFile(value);
  }
}

function formSaving(changes: Changes) {
  const form = { path: '/app/users/userParams.php', ...formOf(changes), shape: Named };
  // A text does no harm if it arrives twice: where nobody would see it, it is sent again.
  if (!areSeen(changes)) return { ...form, arrival: { look: form } };
  return onceAmong(form, ownProfile(savedAsSeen(changes)), ([seen]) => seen!.saved);
}

/** The member's profile as they change it: nothing is lost until it is saved, or given up. */
export function useEditor(): Editor {
  const words = useTexts(texts.ProfileEdit);
  const infos = useStore((state) => state.profileUpdate.userInfos);
  const [bio, writeBio, forgetBio] = useUnsentText('bio', infos.bio);
  const [edits, setEdits] = useState<Changes>(bio === infos.bio ? {} : { bio });
  const [errors, setErrors] = useState<FieldErrors>({});
  const gone = useRef(false);
  const changes = changesIn(infos, edits);
  const hasChanged = Object.keys(changes).length > 0;
  const draft = { ...draftOf(infos), ...edits };
  const leave = useLeaveGuard(hasChanged ? hold : null);

  const [send, saving, sending] = useRequest((sent: Changes) => ({
    ...formSaving(sent),
    onDone(saved) {
      changeOwnRecord(savedIn(getState().profileUpdate.userInfos, sent, saved));
      showToast(words.saved);
      if (gone.current) return;
      closeSheet();
      leave();
    },
    onRefused(_code, _error, body) {
      const found = errorsIn(body);
      setErrors(found);
      buzzNo();
      return Object.keys(found).length > 0;
    },
  }));

  function wrongIn(birthdate?: string): string | undefined {
    if (birthdate === undefined) return undefined;
    if (!isDate(birthdate)) return words.noSuchDate;
    const [first, last] = birthYears();
    const year = Number(birthdate.slice(-4));
    return year < first || year > last ? `${words.birthYears} ${first} – ${last}` : undefined;
  }

  function save() {
    const place = emptyPlace(draft);
    const birthdate = wrongIn(changes.birthdate);
    if (place || birthdate) {
      buzzNo();
      if (place) showToast(place === 1 ? words.needFirstPhoto : words.needSecondPhoto, 'long');
      else setErrors({ birthdate });
      return;
    }
    void send(changes).then((reply) => {
      // Once the page has gone, nobody sends them again.
      if (gone.current || reply?.outcome === 'done') deleteFiles(changes);
    });
  }

  function hold(go: () => void) {
    if (saving) {
      openSheet('modalLeavePrevent', {
        title: words.saving,
        text: words.savingDesc,
        leave: go,
      });
      return;
    }
    openSheet('modalLeavePrevent', {
      title: words.saveModif,
      text: words.saveModifDesc,
      leave: go,
      stay: { label: words.save, onPress: save },
    });
  }

  const forget = useEffectEvent(() => {
    gone.current = true;
    forgetBio();
    // What is on its way is still being read.
    if (!saving) deleteFiles(edits);
  });
  useEffect(() => forget, []);

  return {
    draft,
    change(next) {
      setErrors({});
      if (next.bio !== undefined) writeBio(next.bio);
      const replaced = Object.entries(edits).filter(([field]) => field in next);
      deleteFiles(Object.fromEntries(replaced));
      // What is as it was is no edit: something won meanwhile stays on.
      const { userInfos } = getState().profileUpdate;
      setEdits((now) => changesIn(userInfos, { ...now, ...next }));
    },
    errors,
    hasChanged,
    save,
    saving,
    sending,
  };
}

/*
 * Reads and saves who may write to the member. privacyNow joins the shared reach and the profile's
 * age range into one object; savePrivacy compares a new one with it and sends a request for each
 * difference. Two forms are kept apart: valueOf gives what the service reads, show what the store
 * holds.
 */
import { inTurn } from '../../shared/ask/inTurn';
import { sendRequest } from '../../shared/ask/useRequest';
import { repeatable } from '../../shared/net/requests';
import { dispatch, getState } from '../../shared/state/store';
import { showToast } from '../../shared/ui/Toast';
import { textsNow } from '../../shared/words/texts';
import type { Reach } from '../reach';
import { reach } from '../reach';
import { Messages } from './texts';

export interface MessagePrivacy extends Reach {
  ages: readonly [from: number, to: number];
}

/** The ends of the age range stand for no limit. */
export const youngest = 15;
export const oldest = 100;

export function privacyNow(): MessagePrivacy {
  const { min, max } = getState().profileUpdate.userInfos.msgRestrictedAge ?? {};
  // 0 is no limit, either.
  return { ...reach.get(), ages: [min || youngest, max || oldest] };
}

/** The service takes one setting at a time. */
const types = {
  privacyDMProfilePicture: 'setPrivacyprivacyDMProfilePicture',
  privacyMsgStatus: 'setPrivacyMsgStatus',
  callStatus: 'setCallStatus',
  ages: 'setPrivacyMsgAge',
};
type Setting = keyof typeof types;

/**
 * An end at its extreme becomes null: 15 to 40 gives min null and max 40.
 */
const limits = ({ ages: [from, to] }: MessagePrivacy) => ({
  min: from === youngest ? null : from,
  max: to === oldest ? null : to,
});

function valueOf(setting: Setting, privacy: MessagePrivacy): number | string {
  // The service is told whether a picture is needed, not whether there may be none.
  if (setting === 'privacyDMProfilePicture') return 1 - privacy[setting];
  if (setting !== 'ages') return privacy[setting];
  const { min, max } = limits(privacy);
  // 20 to 30 is sent as "20-30", 20 to 100 as "20-null", and 15 to 100 as plain "null".
  return min === null && max === null ? 'null' : `${min}-${max}`;
}

function show(setting: Setting, privacy: MessagePrivacy): void {
  // The reach is read afresh, so settings changed by other requests are kept.
  if (setting !== 'ages') return reach.set({ ...reach.get(), [setting]: privacy[setting] });
  const newValue = limits(privacy);
  dispatch({ type: 'EDIT_USER_INFOS', value: { type: 'msgRestrictedAge', newValue } });
}

/** Sends what has changed, and nothing when nothing has. */
export function savePrivacy(next: MessagePrivacy): void {
  // Must be read before the requests go out, since undo puts these values back.
  const before = privacyNow();
  // Compares the sent values, because the ages arrays are separate objects even when their numbers
  // agree.
  const changed = (Object.keys(types) as Setting[]).filter(
    (setting) => valueOf(setting, next) !== valueOf(setting, before),
  );
  changed.forEach((setting, place) => {
    const type = types[setting];
    const request = inTurn(`setting ${type}`, {
      ...repeatable({
        path: '/app/users/userParams.php',
        fields: { type, value: valueOf(setting, next) },
        unread: true,
      }),
      now: () => show(setting, next),
      undo: () => show(setting, before),
      onDone() {
        // With three changes only the request at place 2 shows the toast, so it appears once.
        if (place === changed.length - 1) showToast(textsNow(Messages).modifySet);
      },
    });
    sendRequest(request);
  });
}

import { reach } from '../reach';
import { sendRequest } from '../../shared/ask/useRequest';
import { dispatch, getState } from '../../shared/state/store';
import { showToast } from '../../shared/ui/Toast';
import { textsNow } from '../../shared/words/texts';
import { Messages } from './texts';

export interface MessagePrivacy {
  /** 0 everybody, 1 people whom the member follows. */
  writers: number;
  withoutPicture: boolean;
  /** 0 everybody, 1 people whom the member follows, 2 nobody. */
  callers: number;
  ages: readonly [from: number, to: number];
}

/** The ends of the age range stand for no limit. */
export const youngest = 15;
export const oldest = 100;

export function privacyNow(): MessagePrivacy {
  const { msgRestrictedAge } = getState().profileUpdate.userInfos;
  const { min, max } = msgRestrictedAge ?? { min: null, max: null };
  const { privacyMsgStatus, privacyDMProfilePicture, callStatus } = reach.get();
  return {
    writers: privacyMsgStatus,
    withoutPicture: privacyDMProfilePicture === 1,
    callers: callStatus,
    ages: [min ?? youngest, max ?? oldest],
  };
}

const limits = ({ ages: [from, to] }: MessagePrivacy) => ({
  min: from === youngest ? null : from,
  max: to === oldest ? null : to,
});

/** The service takes one setting at a time: by which name, as what, and where the app keeps it. */
const settings = [
  {
    type: 'setPrivacyprivacyDMProfilePicture',
    value: ({ withoutPicture }: MessagePrivacy) => Number(withoutPicture),
    set: ({ withoutPicture }: MessagePrivacy) =>
      reach.set({ ...reach.get(), privacyDMProfilePicture: Number(withoutPicture) }),
  },
  {
    type: 'setPrivacyMsgStatus',
    value: ({ writers }: MessagePrivacy) => writers,
    set: ({ writers }: MessagePrivacy) => reach.set({ ...reach.get(), privacyMsgStatus: writers }),
  },
  {
    type: 'setCallStatus',
    value: ({ callers }: MessagePrivacy) => callers,
    set: ({ callers }: MessagePrivacy) => reach.set({ ...reach.get(), callStatus: callers }),
  },
  {
    type: 'setPrivacyMsgAge',
    value(privacy: MessagePrivacy) {
      const { min, max } = limits(privacy);
      return min === null && max === null ? 'null' : `${min}-${max}`;
    },
    set: (privacy: MessagePrivacy) =>
      dispatch({
        type: 'EDIT_USER_INFOS',
        value: { type: 'msgRestrictedAge', newValue: limits(privacy) },
      }),
  },
];

/** Sends what has changed, and nothing when nothing has. */
export function savePrivacy(next: MessagePrivacy): void {
  const before = privacyNow();
  const changed = settings.filter(({ value }) => value(next) !== value(before));
  changed.forEach(({ type, value, set }, place) =>
    sendRequest({
      path: '/app/users/userParams.php',
      fields: { type, value: value(next) },
      now: () => set(next),
      undo: () => set(before),
      onDone() {
        if (place === changed.length - 1) showToast(textsNow(Messages).modifySet);
      },
    }),
  );
}

import { useState } from 'react';
import type { Request } from '../../shared/ask/useRequest';
import { postForm } from '../../shared/net/requests';
import type { Read } from '../../shared/net/shapes';
import { flag, id, list, number, orNull, record, text, textOrNull } from '../../shared/net/shapes';
import { once } from '../shared/steps';

const Warning = record({
  id,
  id_user: id,
  pseudo: text,
  reason: text,
  date: text,
  pseudoUserAvert: textOrNull,
  picture: textOrNull,
});

const Payment = record({
  type: text,
  product: text,
  untilGrade: textOrNull,
  price: text,
  date: text,
  offered_to: textOrNull,
  id_user: text,
});

/** An account as the staff see it, with what has been decided about it. */
export const Account = record({
  id,
  pseudo: text,
  nom: text,
  email: text,
  phone: text,
  ip: text,
  birthdate: text,
  sex: text,
  city: text,
  bio: text,
  private: text,
  register_type: text,
  platform: text,
  profile_img: text,
  profile_img2: textOrNull,
  profile_img3: textOrNull,
  gigs: number,
  isPremium: flag,
  premiumExpiration: textOrNull,
  isDetective: flag,
  detectiveExpiration: textOrNull,
  isVIP: flag,
  VIPExpiration: textOrNull,
  hasVpn: flag,
  permissions: list(id),
  isTagged: flag,
  tagInfo: orNull(record({ pseudoUser: text, tag: text, date: text })),
  isBanned: flag,
  bannedBy: text,
  bannedDate: text,
  bannedReason: text,
  untilBanned: text,
  isBannedShadow: flag,
  banShadow: orNull(record({ started: text, until: text, auto: flag, banned_by: text })),
  isUserVerification: flag,
  verificationReason: textOrNull,
  verificationMessage: textOrNull,
  userVerifiedBy: text,
  /** "carte IDD" or "selfie". */
  typeVerif: text,
  /** How far it has come, in the service's words. */
  verificationStatus: text,
  averts: list(Warning),
  payments: list(Payment),
  multipleAccounts: list(record({ id, pseudo: text, profile_img: text })),
});
export type Account = Read<typeof Account>;

/** For sheets about a member: what they have done shows in the record at once. */
export interface OnAccount {
  account: Account;
  change: (changes: Partial<Account>) => void;
}

/** By which an account is asked for. */
export const recordOf = (idUser: string) => ({
  path: '/app/admin/users/userProfile.php',
  fields: { loadProfile: 1, idUser },
  bare: true,
  shape: record({ userInfos: Account }),
});

/** Somebody else of the team was faster, or an answer is missing: the record shows what has been done. */
export async function catchUp({ account, change }: OnAccount): Promise<Account | null> {
  const reply = await postForm(recordOf(account.id));
  if (reply.outcome !== 'done') return null;
  change(reply.data.userInfos);
  return reply.data.userInfos;
}

type Act<Data> = Parameters<typeof once<Data>>[0] & {
  told: (now: Account) => Data | false | null;
};

/**
 * What staff do about an account. Where the service can't tell what has become of it, the record may:
 * `told` finds there what the missing answer would have told.
 */
export function actOn<Data>(about: OnAccount, { told, ...request }: Act<Data>): Request<Data> {
  const sent = once(request);
  return {
    ...sent,
    async post(signal) {
      const reply = await sent.post!(signal);
      if (reply.outcome !== 'failed') return reply;
      const looking = catchUp(about);
      // Without a line nobody waits for it, and the next try goes by the same key.
      const now = reply.isAnswered ? await looking : null;
      const data = now && told(now);
      return data ? { outcome: 'done', data } : reply;
    },
  };
}

/** For a sheet that stays over what it changes. */
export function useAccount(about: OnAccount): OnAccount {
  const [account, setAccount] = useState(about.account);
  return {
    account,
    change(changes) {
      setAccount((now) => ({ ...now, ...changes }));
      about.change(changes);
    },
  };
}

export const picturesOf = ({ profile_img, profile_img2, profile_img3 }: Account) =>
  [profile_img, profile_img2, profile_img3].filter((picture) => picture !== null);

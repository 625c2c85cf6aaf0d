import { useState } from 'react';
import type { Request } from '../../shared/ask/useRequest';
import { postForm } from '../../shared/net/requests';
import { record } from '../../shared/net/shapes';
import { once } from '../shared/steps';
import { Account } from './records';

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

import type { Read } from '../../shared/net/shapes';
import { id, list, number, record, text } from '../../shared/net/shapes';

const Referred = record({
  id,
  id_else_user: id,
  pseudo: text,
  profile_img: text,
  /** 0 to be verified, 1 the reward waits, 2 it has been taken. */
  status: number,
});
export type Referred = Read<typeof Referred>;

export const home = {
  path: '/app/users/referralShow.php',
  fields: { action: 'loadHome' },
  shape: record({ dataReferrals: list(Referred), referralCode: text }),
};

export const pink = 'rgb(229, 30, 68)';
/** White words and thin lines can be read on it, and it on white. */
export const deepPink = 'rgb(214, 18, 60)';

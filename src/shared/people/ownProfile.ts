import type { Form } from '../net/requests';
import { perStay, session } from '../net/session';
import { flag, list, record, text, type Read, type Shape } from '../net/shapes';

/** The member's profile as everybody sees it: what was changed there is found though no answer came. */
export const ownProfile = <Data>(shape: Shape<Data>): Form<Data> => ({
  path: '/app/users/profile.php',
  fields: { idUser: session.idUserSession },
  bare: 'always',
  shape(value) {
    const visits = Visits(value);
    if (visits) hearVisits(visits);
    return shape(value);
  },
});

const Visits = record({ showSocialFollowInfos: flag, usersPP: list(text) });

let untold: string[] | null = null;
perStay({ clear: () => (untold = null) });

/** That others look at the member's profile is told on it. The service may say so once, to whichever request. */
export function hearVisits({ showSocialFollowInfos, usersPP }: Read<typeof Visits>): void {
  if (showSocialFollowInfos) untold = usersPP;
}

/** Some of their faces, if the member is to learn of them now. */
export function takeVisits(): string[] | null {
  const faces = untold;
  untold = null;
  return faces;
}

import type { Source } from '../ask/useLoaded';
import { freshness } from '../basics/freshness';
import { sharedValue } from '../basics/sharedValue';
import { perStay } from '../net/session';
import { changed, flag, id, list, record, text } from '../net/shapes';
import { askSettings } from './ownSettings';

/** Whom a member bars, wherever that happens. */
export interface Person {
  id: string;
  pseudo: string;
  name: string;
  profileImg: string;
}

const Blocked = changed(
  record({
    id_blocked: id,
    pseudoElseUser: text,
    nameElseUser: text,
    profileImgElseUser: text,
    /** Not once they have been let in again. */
    isBlocked: flag,
  }),
  ({ id_blocked, pseudoElseUser, nameElseUser, profileImgElseUser, isBlocked }) => ({
    id: id_blocked,
    pseudo: pseudoElseUser,
    name: nameElseUser,
    profileImg: profileImgElseUser,
    isBlocked,
  }),
);

const Masked = changed(
  record({ idUser: id, pseudoUser: text, nameUser: text, profileImg: text }),
  ({ idUser, pseudoUser, nameUser, profileImg }): Person => ({
    id: idUser,
    pseudo: pseudoUser,
    name: nameUser,
    profileImg,
  }),
);

interface Barred {
  blocked: readonly (Person & { isBlocked: boolean })[];
  /** Those whose contents the member doesn't want to see. */
  masked: readonly Person[];
}

/** Whom the member has blocked or masked, the latest first: the one answer for every screen. */
const barred = perStay(sharedValue<Barred>({ blocked: [], masked: [] }));
const fresh = perStay(freshness());

export const useBarred = barred.useValue;

/** Asks the service for all of them. */
export const allBarred: Source<Barred> = {
  ...askSettings(
    { usersBlocked: list(Blocked), usersHidden: list(Masked) },
    ({ usersBlocked, usersHidden }) => ({ blocked: usersBlocked, masked: usersHidden }),
  ),
  onLoaded: (all, askedAt) => fresh.takes(askedAt) && barred.set(all),
};

interface Barring {
  isBlocked: boolean;
  isMasked: boolean;
}

const barringIn = ({ blocked, masked }: Barred, idUser: string): Barring => ({
  isBlocked: blocked.some(({ id, isBlocked }) => id === idUser && isBlocked),
  isMasked: masked.some(({ id }) => id === idUser),
});

/** Whether the member bars somebody. */
export const useBarring = (idUser: string) => barringIn(useBarred(), idUser);

export function keepBlocked({ id, pseudo, name, profileImg }: Person, isBlocked: boolean): void {
  const now = barred.get();
  if (barringIn(now, id).isBlocked === isBlocked) return;
  const person = { id, pseudo, name, profileImg, isBlocked };
  keep({ ...now, blocked: withPerson(now.blocked, person, isBlocked) });
}

export function keepMasked({ id, pseudo, name, profileImg }: Person, isMasked: boolean): void {
  const now = barred.get();
  if (barringIn(now, id).isMasked === isMasked) return;
  keep({ ...now, masked: withPerson(now.masked, { id, pseudo, name, profileImg }, isMasked) });
}

function keep(all: Barred): void {
  fresh.touch();
  barred.set(all);
}

function withPerson<Each extends Person>(people: readonly Each[], person: Each, isThere: boolean) {
  const others = people.filter(({ id }) => id !== person.id);
  return isThere ? [person, ...others] : others;
}

import type { Source } from '../ask/useLoaded';
import type { Moment } from '../basics/freshness';
import { freshness, thisMoment } from '../basics/freshness';
import { sharedValue } from '../basics/sharedValue';
import type { Form } from '../net/requests';
import { postForm } from '../net/requests';
import { perStay } from '../net/session';
import { changed, flag, id, list, nameText, record, text, there } from '../net/shapes';
import { dispatch, getState } from '../state/store';
import { askSettings } from './ownSettings';

/** Whom a member bars, wherever that happens. */
export interface Person {
  id: string;
  pseudo: string;
  name: string;
  profileImg: string;
}

export interface BarredPerson extends Person {
  /** They have been blocked, and no longer are. */
  isLetIn?: boolean;
}

/** The latest first. */
interface Barred {
  blocked: readonly BarredPerson[];
  /** Those whose contents the member doesn't want to see in feeds. */
  masked: readonly BarredPerson[];
}

const Blocked = changed(
  record({
    id_blocked: id,
    pseudoElseUser: text,
    nameElseUser: nameText,
    profileImgElseUser: text,
    isBlocked: flag,
  }),
  ({ id_blocked, pseudoElseUser, nameElseUser, profileImgElseUser, isBlocked }): BarredPerson => ({
    id: id_blocked,
    pseudo: pseudoElseUser,
    name: nameElseUser,
    profileImg: profileImgElseUser,
    isLetIn: !isBlocked,
  }),
);

const Masked = changed(
  record({ idUser: id, pseudoUser: text, nameUser: nameText, profileImg: text }),
  ({ idUser, pseudoUser, nameUser, profileImg }): BarredPerson => ({
    id: idUser,
    pseudo: pseudoUser,
    name: nameUser,
    profileImg,
  }),
);

/** Whom the member has blocked or masked: the one answer for every screen. */
export const barred = perStay(sharedValue<Barred>({ blocked: [], masked: [] }));
/** Over the whole answer, and over each person in either list. */
const fresh = perStay(freshness());
const thingOf = (among: keyof Barred, idUser: string) => `${among} ${idUser}`;

const isIn = (people: readonly BarredPerson[], idUser: string) =>
  people.some(({ id, isLetIn }) => id === idUser && !isLetIn);

/** Whether the member bars somebody. */
export function useBarring(idUser: string) {
  const { blocked, masked } = barred.useValue();
  return { isBlocked: isIn(blocked, idUser), isMasked: isIn(masked, idUser) };
}

const askBarred = <Value>(pick: (told: Barred) => Value): Form<Value> =>
  askSettings(
    { usersBlocked: list(Blocked), usersHidden: list(Masked) },
    ({ usersBlocked, usersHidden }) => pick({ blocked: usersBlocked, masked: usersHidden }),
  );

/** Asks the service for all of them. */
export const allBarred: Source<Barred> = { ...askBarred((told) => told), onLoaded: hearAll };

/** Asks it whether somebody is among them. */
export const isAmong = (among: keyof Barred, idUser: string): Form<boolean> =>
  askBarred((told) => isIn(told[among], idUser));

function hearAll(told: Barred, askedAt: Moment): void {
  if (!fresh.takes(askedAt)) return;
  const now = barred.get();
  // Of whom the member has barred or let in since, it knows nothing.
  const heard = (among: keyof Barred) => {
    const isTold = ({ id }: Person) => fresh.takes(askedAt, thingOf(among, id));
    return [...now[among].filter((person) => !isTold(person)), ...told[among].filter(isTold)];
  };
  const blocked = heard('blocked');
  barred.set({ blocked, masked: heard('masked') });
  // Another device may have blocked them, or let them in.
  for (const { id } of [...now.blocked, ...blocked]) {
    const isBlocked = isIn(blocked, id);
    if (isBlocked !== isIn(now.blocked, id)) keepApart(id, isBlocked);
  }
}

/** One of the two has blocked the other, or neither has any more. */
export function keepApart(id: string, apart: boolean): void {
  const { allBlockedAndBlockerUsers: known } = getState().profileUpdate;
  if (known.includes(id) === apart) return;
  const others = known.filter((other) => other !== id);
  dispatch({ type: 'SET_ALL_BLOCKS_USERS', value: apart ? [...others, id] : others });
}

/** Nobody is told that they were blocked, or no longer are: who wants to write to somebody asks. */
export async function findBlocked(idUser: string): Promise<void> {
  const reply = await postForm({
    path: '/app/users/profileInfos.php',
    fields: { idUser },
    shape: record({ hasBeenBlocked: there(flag) }),
    bare: true,
  });
  if (reply.outcome !== 'done') return;
  if (reply.data.hasBeenBlocked) return keepApart(idUser, true);
  if (!getState().profileUpdate.allBlockedAndBlockerUsers.includes(idUser)) return;
  // It may be the member who keeps them away.
  const askedAt = thisMoment();
  const own = await postForm(allBarred);
  if (own.outcome !== 'done') return;
  hearAll(own.data, askedAt);
  keepApart(idUser, isIn(barred.get().blocked, idUser));
}

/** What the service says of one. False when that is out of date. */
export function hearBarred(
  among: keyof Barred,
  person: Person,
  isBarred: boolean,
  askedAt: Moment,
): boolean {
  const counts = fresh.takes(askedAt, thingOf(among, person.id));
  if (counts) put(among, person, isBarred);
  return counts;
}

/** The member bars somebody, or lets them in. */
export function keepBarred(among: keyof Barred, person: Person, isBarred: boolean): void {
  fresh.touch(thingOf(among, person.id));
  put(among, person, isBarred);
}

function put(
  among: keyof Barred,
  { id, pseudo, name, profileImg }: Person,
  isBarred: boolean,
): void {
  const now = barred.get();
  if (isIn(now[among], id) === isBarred) return;
  const others = now[among].filter((other) => other.id !== id);
  const people = isBarred ? [{ id, pseudo, name, profileImg }, ...others] : others;
  barred.set({ ...now, [among]: people });
}

import type { LiveEvent } from './feature';

/**
 * What most real-time events need: to be passed on, as they came. One of these per event is often
 * enough. Whoever hears an event believes the member that it names as its sender, so it must be theirs.
 */

/** As it came, to all others. */
export function relay(event: LiveEvent): void {
  if (isOwn(event, event.payload)) event.broadcast(event.event, signed(event, event.payload));
}

/** What the app put into {data}, to all others. */
export function relayData(event: LiveEvent): void {
  const data = dataOf(event.payload);
  if (isOwn(event, data)) event.broadcast(event.event, signed(event, data));
}

/**
 * Whether an event names nobody as its sender but the member who sent it, under any of the names there are.
 * Who is signed out speaks for nobody.
 */
export function isOwn({ from }: Pick<LiveEvent, 'from'>, said: unknown): boolean {
  const { idUserSend, idUserSession, idUser } = recordOf(said);
  const named = [idUserSend, idUserSession, idUser].filter((sender) => sender !== undefined);
  return from !== undefined && named.every((sender) => Number(sender) === from);
}

/** Under the sender's own name and picture, where it tells them: readers take them for true. */
export function signed({ from, world }: LiveEvent, said: unknown): Record<string, unknown> {
  const data = recordOf(said);
  const member = world.members.get(from ?? 0);
  if (!member) return data;
  const { pseudo, name: nom, picture } = member;
  const face = {
    ...{ pseudo, pseudoUser: pseudo, nom },
    ...{ profileImg: picture, profile_img: picture, userProfileImg: picture },
  };
  const told = Object.entries(face).filter(([name]) => name in data);
  return { ...data, ...Object.fromEntries(told) };
}

export const dataOf = (payload: unknown) => recordOf(payload).data;

export function recordOf(payload: unknown): Record<string, unknown> {
  return typeof payload === 'object' && payload !== null
    ? (payload as Record<string, unknown>)
    : {};
}

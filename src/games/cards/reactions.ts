import type { Room, RoomStep } from '../room/game';

/** A table at which players show each other for a moment what they think. */
export interface Reacting {
  emojis: Readonly<Record<string, string>>;
}

export type Reaction =
  | { type: 'react'; emoji: string }
  /** The others have it, and so has this device: everybody sees it now. */
  | { type: 'emoji'; idUser: string; emoji: string }
  | { type: 'calm'; idUser: string };

export function reactionStep<Table extends Reacting>(
  prefix: string,
  room: Room<Table>,
  event: Reaction,
): RoomStep<Table, Reaction> {
  const { me, partyID, players, table } = room;
  const show = (idUser: string, emoji: string) => ({
    ...room,
    table: { ...table, emojis: { ...table.emojis, [idUser]: emoji } },
  });
  if (event.type === 'react') {
    const data = { idUser: me.idUser, partyID, type: 'emoji', isEmoji: true, emoji: event.emoji };
    return [room, { send: `${prefix}_user_play`, data }];
  }
  const { idUser } = event;
  if (event.type === 'calm') return [show(idUser, '')];
  if (!players.includes(idUser)) return [room];
  const calm = { type: 'calm', idUser } as const;
  return [show(idUser, event.emoji), { after: 3750, tell: calm, as: `emoji ${idUser}` }];
}

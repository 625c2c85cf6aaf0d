import type { Room } from './game';

/*
 * What other members' phones with an earlier version of the app say otherwise than this one, or not at all. Who has
 * one is known once they have spoken. The steps ask here by name; `earlier.test.ts` plays with such phones.
 */

/** Phones with this version say it where others have to do otherwise with earlier ones, which say 1 or nothing. */
export const newVersion = 2;

interface Speaks {
  newVersion: number;
}

/** Another player has spoken. */
export function known<Table>(room: Room<Table>, id: string, { newVersion: said }: Speaks) {
  const isNoted = said >= newVersion || id === room.me.idUser || room.earlier.includes(id);
  return isNoted ? room : { ...room, earlier: [...room.earlier, id] };
}

/** Somebody who counts has one: all have to come to the same result. */
export const isMixed = <Table>({ players, earlier }: Room<Table>) =>
  earlier.some((id) => players.includes(id));

/**
 * What they leave out of a party stays as it is known, it never means nothing. After an absence they say 0 for whose
 * turn it is, until somebody tells them.
 */
export function saidOf(party: object): object {
  const { userTurn, ...said } = party as { userTurn?: unknown };
  return userTurn ? party : { ...said, isWaiting: userTurn === 0 };
}

/**
 * Back after the end they can't be told who has won: they report nothing, and stay where they are, or leave by
 * themselves where nobody answers.
 */
export const missesEnd = <Table>({ earlier }: Room<Table>, id: string) => earlier.includes(id);

/** They don't say who has won where all others have left: whoever is still there. */
export function stayed<Table>(
  { players, absent }: Room<Table>,
  teller: string,
  there: readonly string[],
): readonly string[] {
  if (there.length === 1) return there;
  if (players.length !== 2) return [];
  return players.filter((id) => (id === teller) !== absent.includes(teller));
}

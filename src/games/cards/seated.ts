import type { Player } from '../handOver';

/** Those who still play, with their cards, as the devices of a party tell each other. */
export const seated = (
  players: readonly string[],
  playersInfos: readonly Player[],
  hands: Readonly<Record<string, readonly string[]>>,
) =>
  playersInfos
    .filter(({ idUser }) => players.includes(idUser))
    .map((player) => ({ ...player, cards: hands[player.idUser] ?? [] }));

import type { Hall } from '../parties/hall';
import { hallsOf } from '../parties/hall';
import type { Party } from '../parties/party';
import { perWorld } from '../world/perWorld';
import type { World } from '../world/world';

/** The games whose parties live rooms list, and under which name. */
const lists = {
  president: 'datasPartiesPresident',
  vovuvorAded: 'datasPartiesPyramid',
  veva: 'datasPartiesVeva',
  uno: 'datasPartiesUNO',
  bac: 'datasPartiesBAC',
};

/** Parties that somebody may see in a live room. Everybody hears when one of them is over. */
const listed = perWorld((world) => {
  const parties = new Map<Party, Hall>();
  world.timers.every(1000, () => {
    for (const [party, hall] of parties) {
      if (hall.running.includes(party)) continue;
      parties.delete(party);
      world.connected.toAll('END_PARTY_GAME_ALL', { partyID: party.id });
    }
  });
  return parties;
});

/** What is being played now, by game; with `player`, only what they play themselves. */
export function showParties(world: World, player?: number): Record<string, object[]> {
  return Object.fromEntries(
    Object.entries(lists).map(([game, list]) => {
      const hall = hallsOf(world).get(game);
      const parties = (hall?.running ?? []).filter(
        ({ players }) => player === undefined || players.includes(player),
      );
      for (const party of parties) listed(world).set(party, hall!);
      const shown = parties.map(({ id: partyID, players }) => ({
        partyID,
        idUserSend: players[0],
        playersSort: players,
        playersInfos: players.map((id) => hall!.card(id)),
      }));
      return [list, shown];
    }),
  );
}

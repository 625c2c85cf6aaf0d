import type { Feature } from '../feature';
import { dataOf, recordOf, relayData } from '../relays';
import { perWorld } from '../world/perWorld';

/** The connections by which members let others know that they look for a party. */
const seeking = perWorld(() => new Set<string>());

/** What all games share outside their own parties. */
export const games: Feature = {
  events: {
    tovregame_user_search_party(event) {
      relayData(event);
      const { type } = recordOf(dataOf(event.payload));
      if (type === 'add') seeking(event.world).add(event.connection);
      else seeking(event.world).delete(event.connection);
    },

    /** Who is gone looks for nobody any more. */
    disconnect({ from, world, connection, broadcast }) {
      if (!seeking(world).delete(connection)) return;
      broadcast('tovregame_user_search_party', { type: 'delete', idUser: from });
    },
  },
};

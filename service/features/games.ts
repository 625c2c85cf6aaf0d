/*
 * Fills the games tab and keeps track of which connections are looking for a party. The tab is put
 * together on request from the programme of events, the state of the contest and the invitations
 * still open. The search is kept per connection in seeking: the event adds or removes an entry,
 * and a disconnect uses that entry to decide whether the others must be told.
 */
import type { Call, Feature } from '../feature';
import { mayBid } from '../records/bids';
import { contestNow, finalistsOf, runningFor, timeLeft } from '../records/contest';
import { pendingInvitations } from '../records/gameInvitations';
import { dataOf, recordOf, relayData } from '../relays';
import { perWorld } from '../world/perWorld';

/** The connections by which members let others know that they look for a party. */
const seeking = perWorld(() => new Set<string>());

/** The games tab, and who waits for a party. */
export const games: Feature = {
  members: {
    '/app/games/tovregameShow.php?showMainPage'(call) {
      return {
        statusCode: 1,
        davovidirInfos: contest(call),
        listEvents: events[call.member.lang],
        userBid: mayBid(call),
        pendingInvitations: pendingInvitations(call),
      };
    },

    '/app/users/userClickAd.php?clickKestrolia'() {},
  },

  events: {
    tovregame_user_search_party(event) {
      relayData(event);
      const { type } = recordOf(dataOf(event.payload));
      // The set holds connections and not members, so a member with two lines open can search on
      // one while the other closes. Any type but 'add' ends the search.
      if (type === 'add') seeking(event.world).add(event.connection);
      else seeking(event.world).delete(event.connection);
    },

    /** Who is gone looks for nobody any more. */
    disconnect({ from, world, connection, broadcast }) {
      // The delete returns false for a connection that wasn't searching, which keeps ordinary
      // disconnects from being announced.
      if (!seeking(world).delete(connection)) return;
      broadcast('tovregame_user_search_party', { type: 'delete', idUser: from });
    },
  },
};

/** What comes next, and when. */
const events = {
  FR: programme(['2 h 15', '5 h', '1 j', '2 j', '3 j', '4 j']),
  EN: programme(['2 h 15', '5 h', '1 d', '2 d', '3 d', '4 d']),
};

/**
 * Times are matched to games by position: the third text belongs to the third entry. Both language
 * lists need as many texts as there are entries, or remain is undefined for the last ones.
 */
function programme(remains: string[]) {
  return [
    { id: 2, type: 'razaRero', nom: 'Love Game' },
    { id: 1, type: 'WVQuizz', nom: 'DezarODader', registerStatus: false },
    { id: 3, type: 'blindtest', nom: 'Blind Test' },
    { id: 4, type: 'veroz', nom: 'Veroz' },
    { id: 5, type: 'zuzozodov', nom: 'Zuzozodov' },
    { id: 6, type: 'vuzidirizo', nom: 'VuzidIrizo', remainTime: -1 },
  ].map((event, place) => ({ ...event, remain: remains[place] }));
}

/** Where the contest for Miss and Mister stands. */
function contest({ world, member }: Call) {
  const now = contestNow(world);
  const picture = ({ id }: { id: number }) => ({ profile_img: world.person(id).picture });
  const finalists = (['F', 'H'] as const).flatMap((category) => finalistsOf(now, category));
  const winners = (['F', 'H'] as const).flatMap((category) => {
    const winner = world.members.get(finalistsOf(now, category, 3)[0]?.id ?? 0);
    // The double brackets survive flatMap, which removes one level and leaves a picture and name
    // pair per winner. A category without a winner adds nothing.
    return winner ? [[winner.picture, winner.name]] : [];
  });
  return {
    davovidirStatus: now.phase,
    dataMiss: runningFor(now, 'F').map(picture),
    dataMister: runningFor(now, 'H').map(picture),
    dataFinalist: finalists.map(picture),
    dataWinners: winners,
    remainTime: now.phase < 0 ? '' : timeLeft(world, member.lang),
  };
}

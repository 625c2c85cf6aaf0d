import type { Call, Feature } from '../feature';
import { notAllowed } from '../feature';
import { standings, winsAgainst } from '../records/gameResults';
import { MINUTE } from '../time';
import type { World } from '../world/world';
import type { Hall } from './hall';
import type { Party } from './party';

/** How long who gave up must wait before meeting strangers again. */
const PENALTY = 2 * MINUTE;

/** What a game's own scripts answer: parties are opened here, and their results kept. */
export function scripts(name: string, hallIn: (world: World) => Hall): Feature['members'] {
  const partyIn = ({ fields, member, world }: Call): Party | undefined => {
    const party = hallIn(world).parties.get(fields.number('partyID') || fields.number('idParty'));
    return party?.entrants.includes(member.id) ? party : undefined;
  };
  return {
    [`/app/games/${name}Show.php?action=loadHome`]({ member, world }) {
      const hall = hallIn(world);
      const ranks = standings(world, keyOf(hall.game));
      const show = (row: (typeof ranks)[number]) => ({
        ...hall.card(row.id),
        ...row,
        cnt: row.totalWin,
      });
      return {
        statusCode: 1,
        hasPenality: Number((hall.penalties.get(member.id) ?? 0) > Date.now()),
        ranks: ranks
          .filter(({ id }) => !world.areApart(member, id))
          .slice(0, 50)
          .map(show),
        rankHimself: ranks.filter(({ id }) => id === member.id).map(show),
      };
    },

    [`/app/games/${name}Actions.php?action=setParty`]({ fields, member, world }) {
      const users = fields.list('users').map(Number);
      const players = users.length ? users : [member.id, fields.number('idElseUser')];
      const party = hallIn(world).open(member.id, players, fields.flag('hasInvited'));
      return party ? { statusCode: 1, partyID: party.id } : notAllowed();
    },

    /** The devices decide. A winner reports, of two or in teams also who has lost, and who has won isn't asked twice. */
    [`/app/games/${name}Actions.php?action=setPartyWinner`](call) {
      const { fields, member, world } = call;
      // Whoever has watched may see the figures, too.
      const asked =
        fields.flag('onlyGetStats') && hallIn(world).parties.get(fields.number('partyID'));
      if (asked) return { statusCode: 1, statsUsers: statsOf(hallIn(world), asked) };
      const party = partyIn(call);
      if (!party) return notAllowed();
      const named = fields.records('winners').map(({ idUser }) => Number(idUser));
      const winners = named.length ? named : [fields.number('id_winner')];
      const mayLose = party.entrants.length === 2 || named.length > 0;
      const reporters = mayLose ? party.entrants : [member.id];
      if (!party.winners.length && winners.some((id) => reporters.includes(id))) {
        party.settle(winners.filter((id) => party.entrants.includes(id)));
        if (fields.flag('giveUp')) {
          for (const id of party.entrants) {
            if (!winners.includes(id)) hallIn(world).penalties.set(id, Date.now() + PENALTY);
          }
        }
      } else if (party.entrants.length === 2 && winners[0] === 0) party.timers.end(); // A draw.
      return { statusCode: 1, statsUsers: statsOf(hallIn(world), party) };
    },

    [`/app/games/${name}Actions.php?action=setGiveUp`](call) {
      const party = partyIn(call);
      if (!party) return notAllowed();
      // Nobody leaves what is over.
      if (!party.winners.length)
        hallIn(call.world).penalties.set(call.member.id, Date.now() + PENALTY);
      return undefined;
    },

    [`/app/games/${name}Actions.php?action=getStatsUsers`](call) {
      const { fields, member, world } = call;
      const hall = hallIn(world);
      const other = fields.number('idElseUser');
      if (other) {
        return {
          statusCode: 1,
          statsUserSession: figures(hall, member.id, other),
          statsElseUser: figures(hall, other, member.id),
        };
      }
      const party = hall.parties.get(fields.number('idParty'));
      return party ? { statusCode: 1, statsUsers: statsOf(hall, party) } : notAllowed();
    },
  };
}

const statsOf = (hall: Hall, { entrants }: Party) =>
  Object.fromEntries(
    entrants.map((id, place) => [`id_user${place + 1}`, { idUser: id, ...figures(hall, id) }]),
  );

function figures({ game, world }: Hall, id: number, against = 0) {
  const own = standings(world, keyOf(game)).find((row) => row.id === id);
  const { totalWin = 0, nbParties = 0, rank = 0 } = own ?? {};
  return { totalWin, nbParties, rank, winAgainst: winsAgainst(world, keyOf(game), id, against) };
}

/** The key by which a game's results are kept. */
const keyOf = ({ name }: { name: string }) => name.toLowerCase();

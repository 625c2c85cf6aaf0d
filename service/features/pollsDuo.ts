import type { Feature, LiveEvent } from '../feature';
import { notAllowed, refuse } from '../feature';
import { areApart, isSample } from '../parties/lobby';
import { isEnded, showQuestion } from '../records/contents';
import { readableContents } from '../records/readable';
import { dataOf, isOwn, recordOf, signed } from '../relays';
import { duoPolls } from '../staff/contents';
import { anyOf } from '../world/random';
import type { Stop } from '../timers';
import { perWorld } from '../world/perWorld';
import type { Poll } from '../world/types';
import type { World } from '../world/world';

/** Milliseconds to answer a poll, and then to look at its results. */
const ROUND = 20_000;
const RESULTS = 4000;
const START = 3000;
/** So long who is gone may come back. */
const ABSENCE = 60_000;

/** Two members who answer the same polls. */
interface Duo {
  id: number;
  players: readonly [number, number];
  polls: number;
  round: number;
  /** What they have answered in this round, from 1. */
  votes: Map<number, number>;
  votedSames: number;
  timers: World['timers'];
  /** Ends the wait for who is gone. */
  waits: Map<number, Stop>;
  /** Ends the round; nothing while its results are looked at. */
  judge?: () => void;
}

const duos = perWorld(() => new Map<number, Duo>());
/** Screens that are open, and whose they are. */
const screens = perWorld(() => new Map<string, number>());

/** A duel of polls: its rounds are paced here, all else passes from one to the other. */
export const pollsDuo: Feature = {
  members: {
    '/app/games/pollsDuoActions.php?action=setPartyInfos'(call) {
      const { fields, member, world } = call;
      const other = fields.number('idElseUser');
      if (other === member.id || areApart(world, member.id, other)) return notAllowed();
      const wanted = fields.text('interests').toLowerCase().split(',').filter(Boolean);
      const fits = ({ hashtags }: Poll) =>
        !wanted.length || wanted.some((tag) => hashtags.includes(tag));
      const readable = [member, world.person(other)].map(
        (player) => new Set(readableContents({ ...call, member: player })),
      );
      const drawn = world
        .contentsOf('poll')
        .filter(
          (poll) =>
            readable.every((contents) => contents.has(poll)) &&
            !poll.isPrivate &&
            duoPolls(world).get(poll.id) !== false &&
            !isEnded(poll) &&
            fits(poll),
        )
        .slice(0, fields.number('nbQuestions'));
      if (!drawn.length) return refuse(2, 'Aucun sondage pour ces sujets', 'No polls on that');
      const id = world.nextId('party');
      duos(world).set(id, {
        id,
        players: [member.id, other],
        polls: drawn.length,
        round: -1,
        votes: new Map(),
        votedSames: 0,
        waits: new Map(),
        timers: world.timers.part(),
      });
      const dataQuestions = drawn.map((poll) => ({ id: poll.id, ...showQuestion(poll) }));
      return { statusCode: 1, partyID: id, dataQuestions };
    },
  },

  events: {
    poll_duo_connect_transact(event) {
      const { from, payload, world } = event;
      const said = recordOf(payload);
      if (!from || !isOwn(event, said)) return;
      const other = Number(said.idElseUser);
      if (areApart(world, from, other)) return;
      // Sample members are ready at once.
      const launches =
        said.type === 'launchServerGame' ||
        (said.type === 'sended_infos_game' && isSample(world, other));
      if (!launches) return world.connected.toMember(other, event.event, signed(event, said));
      const duo = duos(world).get(Number(said.partyID));
      if (duo?.players.includes(from) && duo.players.includes(other)) begin(world, duo);
    },

    poll_duo_vote({ from, payload, world }) {
      const { partyID, voteNB } = recordOf(payload);
      const duo = duos(world).get(Number(partyID));
      if (from && duo?.players.includes(from)) vote(world, duo, from, Number(voteNB));
    },

    onConnectedSocket({ from, payload, connection, world }) {
      if (!from || recordOf(payload).page !== 'PollsGame') return;
      screens(world).set(connection, from);
      for (const { waits } of duos(world).values()) waits.get(from)?.();
    },
    disconnect(event) {
      const { from = 0, connection, world } = event;
      if (!screens(world).delete(connection) || [...screens(world).values()].includes(from)) return;
      const duo = duoOf(event);
      const other = duo?.players.find((player) => player !== from);
      if (!duo || !other) return;
      const giveUp = () => {
        world.connected.toMember(other, 'POLL_DUO_DELETE_PLAYER', { idUser: from });
        end(world, duo);
      };
      duo.waits.set(from, duo.timers.after(ABSENCE, giveUp));
    },

    poll_duo_emoji: pass,
    POLL_DUO_ASK_INFOS_CURRENT_PARTY: pass,
    POLL_DUO_SENDED_INFOS_CURRENT_PARTY: pass,
    POLL_DUO_DELETE_PLAYER(event) {
      const duo = duoOf(event);
      // A phone that was away may still speak of a duel before this one.
      const { partyID } = recordOf(dataOf(event.payload));
      if (partyID !== undefined && Number(partyID) !== duo?.id) return;
      pass(event);
      if (duo) end(event.world, duo);
    },
    gameChat(event) {
      if (recordOf(dataOf(event.payload)).game !== 'polls_duo') return;
      pass(event);
      event.toSender('gameChat', signed(event, dataOf(event.payload)));
    },
  },
};

const duoOf = ({ from = 0, world }: LiveEvent) =>
  [...duos(world).values()].findLast((duo) => duo.players.includes(from));

/** To the other player; some events come in an envelope, some bare. */
function pass(event: LiveEvent): void {
  const said = dataOf(event.payload) ?? event.payload;
  const other = duoOf(event)?.players.find((player) => player !== event.from);
  if (other && isOwn(event, said)) {
    event.world.connected.toMember(other, event.event, signed(event, said));
  }
}

function tell(world: World, { id, players }: Duo, event: string, told: object = {}): void {
  for (const player of players) {
    world.connected.toMember(player, `poll_duo_${event}`, { partyID: id, ...told });
  }
}

const dataUsers = ({ players, votes }: Duo) =>
  players.map((idUser) => ({ idUser, voted: votes.get(idUser) ?? 0 }));

function end(world: World, duo: Duo): void {
  duo.timers.end();
  duos(world).delete(duo.id);
}

function begin(world: World, duo: Duo): void {
  if (duo.round >= 0) return;
  duo.round = 0;
  tell(world, duo, 'start_party', { dataUsers: dataUsers(duo) });
  duo.timers.after(START, () => play(world, duo));
}

function play(world: World, duo: Duo): void {
  const { timers } = duo;
  if (duo.round === duo.polls) {
    tell(world, duo, 'end_party');
    return timers.end();
  }
  duo.votes = new Map();
  tell(world, duo, 'start_round', {
    indexCurrentQuestion: duo.round,
    dataUsers: dataUsers(duo),
  });
  const stop = timers.after(ROUND, () => duo.judge?.());
  duo.judge = () => {
    stop();
    duo.judge = undefined;
    const [one, other] = duo.players.map((player) => duo.votes.get(player));
    duo.votedSames += Number(one !== undefined && one === other);
    duo.round += 1;
    tell(world, duo, 'end_round', { votedSames: duo.votedSames });
    timers.after(RESULTS * world.switches.pace, () => play(world, duo));
  };
  for (const sample of duo.players.filter((player) => isSample(world, player))) {
    timers.after(3000 * world.switches.pace, () => vote(world, duo, sample, anyOf([1, 2])!));
  }
}

/**
 * Once both have answered, the results are shown a moment later. An answer that comes again, from a player
 * who hasn't heard that it had arrived, counts once and is told again.
 */
function vote(world: World, duo: Duo, idUserSession: number, choice: number): void {
  if (!duo.judge) return;
  const known = duo.votes.get(idUserSession);
  const voteNB = known ?? choice;
  duo.votes.set(idUserSession, voteNB);
  const dataVoteInfos = { partyID: duo.id, idUserSession, voteNB };
  tell(world, duo, 'vote', { dataVoteInfos, dataUsers: dataUsers(duo) });
  if (known === undefined && duo.votes.size === 2)
    // Its time may run out meanwhile.
    duo.timers.after(1000 * world.switches.pace, () => duo.judge?.());
}

import type { Feature } from '../feature';
import { titles } from '../records/gameResults';
import { dataOf, isOwn, recordOf, signed } from '../relays';
import { perWorld } from '../world/perWorld';
import type { Frame, Sent } from './game';
import { Hall } from './hall';
import type { Party } from './party';
import { scripts } from './results';

export interface Heard {
  hall: Hall;
  from: number;
  data: Sent;
  connection: string;
}
type Acts = Record<string, (heard: Heard) => void>;

const seeks = 'SET_NEW_PLAYER_LOBBY';
const leaves = 'DELETE_PLAYER';

/**
 * What all games have in common. `own` are the further events of a frame, without the prefix. Nobody is
 * heard who is signed out or speaks under another member's id.
 */
export function frame(game: Frame, own: Acts): Feature {
  const hallIn = perWorld((world) => new Hall(game, world));
  const key = game.name.toLowerCase();
  titles.set(key, game.title);
  const pages = [key, game.prefix.toLowerCase()];
  const acts: Acts = {
    ...passing(game.moves, 'SENDED_INFOS_CURRENT_PARTY', ...(game.relays ?? [])),
    [leaves]: ({ hall, from, data }) => hall.leave(from, data),
    ASK_INFOS_CURRENT_PARTY(heard) {
      heard.hall.pass('ASK_INFOS_CURRENT_PARTY', heard);
      answerFor(heard, heard.data.idElseUser, (idUser, party) => [
        'SENDED_INFOS_CURRENT_PARTY',
        { idUser, idElseUser: heard.from, infosParty: game.snapshot?.(party, heard.from) },
      ]);
    },
    ...own,
  };

  const events: NonNullable<Feature['events']> = {
    onConnectedSocket({ from, payload, world, connection }) {
      const page = String(recordOf(payload).page).toLowerCase();
      if (!from || !pages.includes(page)) return;
      const hall = hallIn(world);
      hall.arrive(from, connection);
      hall.partyOf(from)?.greet(from);
    },

    disconnect({ from, world, connection }) {
      if (from) hallIn(world).drop(from, connection);
    },

    gameChat(event) {
      const { from = 0, payload, world, toMember } = event;
      const data = dataOf(payload);
      const party = hallIn(world).partyOf(from);
      if (recordOf(data).game !== key || !party?.players.includes(from) || !isOwn(event, data))
        return;
      for (const id of party.everybody) toMember(id, 'gameChat', signed(event, data));
    },
  };
  for (const [name, act] of Object.entries(acts)) {
    events[`${game.prefix}_${name}`] = (event) => {
      const { from, payload, world, connection, toSender } = event;
      // Some events come in an envelope, some bare.
      const data = dataOf(payload) ?? payload;
      if (!from || !isOwn(event, data)) return;
      const hall = hallIn(world);
      hall.arrive(from, connection);
      const heard = { hall, from, data: signed(event, data), connection };
      // Whoever looks for others, or no longer does, names no party.
      const isOfLobby = name === seeks || (name === leaves && heard.data.partyID === undefined);
      if (!isOfLobby || !hall.playsElsewhere(heard)) act(heard);
      else if (name === seeks) toSender(`${game.prefix}_PLAYS_ELSEWHERE`, { idUser: from });
    };
  }
  return { members: scripts(game.name, hallIn), events };
}

/** Events that go on to the others of the party. */
export const passing = (...events: string[]): Acts =>
  Object.fromEntries(events.map((event) => [event, (heard) => heard.hall.pass(event, heard)]));

/** Answers a player's question in the place of the sample member whom it was put to. */
export function answerFor(
  { hall, from }: Heard,
  asked: unknown,
  answer: (sample: number, party: Party) => [event: string, data: Sent],
): void {
  const party = hall.partyOf(from);
  if (party?.samples.has(Number(asked))) hall.tell([from], ...answer(Number(asked), party));
}

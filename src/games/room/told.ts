import { isSameMark } from '../../shared/net/shapes';
import type { Player } from '../handOver';
import type { Room, RoomEvent, RoomFrame, RoomStep, ToldParty } from './game';

/** How the party stands, as players tell it `to` who watches or comes back. */
export function tellParty<Table>(game: RoomFrame<Table>, room: Room<Table>, to?: string) {
  const { stage, partyID, roomID, partyType, players, playersInfos, earlier } = room;
  return {
    ...{ partyStatus: stage === 'opening' ? 1 : 2, partyID, roomID, partyType },
    ...{ players, playersSort: players, playersInfos, earlier },
    ...game.told(room, to),
  };
}

/** A party as another player tells it, over what is known of it. */
export function read<Table>(
  { marksLeft }: RoomFrame<Table>,
  told: (known: object) => ToldParty<Table>,
  known: object,
): ToldParty<Table> {
  const [party, table] = told(known);
  const players = party.players.filter((id) => !marksLeft || !party.marked.includes(id));
  return [{ ...party, players }, table];
}

/** Takes the party as another player has told it. */
export function adopt<Table>(
  game: RoomFrame<Table>,
  room: Room<Table>,
  [{ partyStatus, ...told }, table]: ToldParty<Table>,
): RoomStep<Table> {
  const { partyID, roomID, partyType, players, playersInfos } = told;
  const stage = partyStatus === 1 ? 'opening' : 'playing';
  // Whoever has left isn't named everywhere.
  const isNamed = (one: Player) => playersInfos.some(({ idUser }) => idUser === one.idUser);
  const left = isSameMark(room.partyID, partyID)
    ? room.playersInfos.filter((one) => !isNamed(one))
    : [];
  return [
    {
      ...room,
      stage,
      partyID,
      roomID,
      partyType,
      players,
      playersInfos: [...playersInfos, ...left],
      earlier: [...new Set([...room.earlier, ...told.earlier])],
      winners: null,
      table: game.later?.(room.table, table) ?? table,
      isSure: room.isSure || room.isSpectator || !game.isSteered,
      asks: 0,
    },
    stage === 'opening' ? begin(game.opening / 2) : { stop: 'opening' },
    caughtUp(room),
  ];
}

export const begin = (after: number) => ({ after, tell: { type: 'play' }, as: 'opening' }) as const;

const caughtUp = <Table>(before: Room<Table>) =>
  ({ after: 0, tell: { type: 'caughtUp', before }, as: 'caughtUp' }) as const;

/** It goes on as this device knows it; `before` is how the member knew it until now. */
export const resume = <Table>(room: Room<Table>, before = room): RoomStep<Table> => [
  { ...room, isSure: true, asks: 0 },
  room.stage === 'opening' ? begin(0) : caughtUp(before),
];

/** A step of a party that the service steers: whoever hears it knows how it stands, though no player answers. */
export function steered<Table, Play, Event extends Play | RoomEvent<Table>>(
  step: (room: Room<Table>, event: Event) => RoomStep<Table, Play>,
  room: Room<Table>,
  event: Event,
): RoomStep<Table, Play> {
  const [sure, ...effects] = resume(room);
  const [next, ...more] = step(sure, event);
  return [next, ...effects, ...more];
}

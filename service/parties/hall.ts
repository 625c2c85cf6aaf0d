import { MINUTE } from '../time';
import type { Timers } from '../timers';
import { perWorld } from '../world/perWorld';
import type { World } from '../world/world';
import type { Frame, Sent } from './game';
import type { Meeting } from './lobby';
import { areApart, isSample, Lobby } from './lobby';
import { Party } from './party';

/** All of them, by the name of their game. */
export const hallsOf = perWorld(() => new Map<string, Hall>());

interface Speaker {
  from: number;
  connection: string;
}

/** Where one game is played: who waits, who plays and who watches. */
export class Hall {
  readonly parties = new Map<number, Party>();
  /** Until when those who gave up don't meet strangers. */
  readonly penalties = new Map<number, number>();
  readonly #lobbies = new Map<Lobby, string>();
  /** With whom the service has brought each member together last. */
  readonly #met = new Map<number, readonly number[]>();
  /** By which connections each member is here: they may have a second phone. */
  readonly #here = new Map<number, Set<string>>();
  /** By which of them they look for others, or play. */
  readonly #seats = new Map<number, string>();
  /** What happens unless those whose connection is gone come back. */
  readonly #absences = new Map<number, Timers>();

  constructor(
    readonly game: Frame,
    readonly world: World,
  ) {
    hallsOf(world).set(game.name, this);
  }

  /** The party that a member plays or watches. */
  partyOf(member: number): Party | undefined {
    return [...this.parties.values()].findLast(
      (party) => party.start && party.everybody.includes(member),
    );
  }

  /** Parties that can be watched. */
  get running(): Party[] {
    return [...this.parties.values()].filter(
      ({ start, timers, winners }) => start && !timers.ended && !winners.length,
    );
  }

  /** Those that a member may watch: nobody in them is apart from them. */
  openTo(member: number): Party[] {
    return this.running.filter(({ players }) =>
      players.every((player) => player === member || !areApart(this.world, member, player)),
    );
  }

  /** The event's name goes without the prefix. */
  tell(members: Iterable<number>, event: string, data: unknown): void {
    for (const id of members) {
      this.world.connected.toMember(id, `${this.game.prefix}_${event}`, data);
    }
  }

  arrive(member: number, connection: string): void {
    this.#here.set(member, (this.#here.get(member) ?? new Set()).add(connection));
  }

  /** The member's party goes on by another phone of theirs: this one is to leave it alone. */
  playsElsewhere({ from, connection }: Speaker): boolean {
    const seat = this.#seats.get(from);
    if (seat === undefined || seat === connection || !this.#here.get(from)?.has(seat)) return false;
    return this.running.some(({ players }) => players.includes(from));
  }

  /** Sends what a member of a party has to say to the others, and is back if they were away. */
  pass(event: string, { from: member, data, connection }: Speaker & { data: Sent }): void {
    const party = this.partyOf(member);
    if (!party?.players.includes(member) || Number(data.partyID ?? party.id) !== party.id) return;
    this.#seats.set(member, connection);
    this.#absences.get(member)?.end();
    party.pass(event, data, member);
  }

  /** Joins those who wait for the same, or waits for others. */
  seek(
    { from: member, data, connection }: Speaker & { data: Sent },
    meeting: Omit<Meeting, 'hasSamples'>,
  ): void {
    this.leave(member);
    this.#seats.set(member, connection);
    if (!meeting.sizes.length) return;
    const wish = String(data[this.game.wish ?? 'partyType']);
    for (const [lobby, wanted] of this.#lobbies) {
      if (lobby.isOver) this.#lobbies.delete(lobby);
      else if (wanted === wish && lobby.suits(member)) return lobby.join(member);
    }
    const lobby = new Lobby(this.world, {
      ...meeting,
      hasSamples: !!this.game.move,
      onMeet: (players) => {
        this.meet(players);
        meeting.onMeet(players);
      },
    });
    this.#lobbies.set(lobby, wish);
    lobby.join(member);
  }

  /** These may open a party together. */
  meet(players: readonly number[]): void {
    for (const player of players) this.#met.set(player, players);
  }

  /** A member whose lobby asks is still there. */
  confirm(member: number): void {
    for (const lobby of this.#lobbies.keys()) lobby.confirm(member);
  }

  haveMet(one: number, other: number): boolean {
    return !!this.#met.get(one)?.includes(other);
  }

  /** A member as the others of a party know them. */
  card(idUser: number) {
    const member = this.world.members.get(idUser);
    return { idUser, pseudo: member?.pseudo ?? '', profileImg: member?.picture ?? '' };
  }

  isSample(id: number): boolean {
    return isSample(this.world, id);
  }

  /**
   * Strangers must have met in a lobby, friends come together by themselves. The party begins once
   * its host says so.
   */
  open(
    host: number,
    players: readonly number[],
    areFriends: boolean,
    id = this.world.nextId('party'),
  ): Party | undefined {
    const { world, game, parties } = this;
    const mayPlay = players.every((id) =>
      areFriends ? id === host || !areApart(world, host, id) : this.haveMet(host, id),
    );
    if (!mayPlay || !players.includes(host)) return undefined;
    const party = new Party(id, players, game, world);
    parties.set(party.id, party);
    return party;
  }

  begin(party: Party, start: Sent): void {
    for (const player of party.players) this.partyOf(player)?.remove(player);
    party.begin(start);
    for (const player of party.players) {
      if (!this.#here.has(player) && !party.samples.has(player)) this.#miss(party, player);
    }
  }

  /** A member leaves for good; `notice` is what they say about it. */
  leave(member: number, notice: Sent = {}): void {
    const party = this.partyOf(member);
    // A phone that was away may still speak of a party before this one.
    if (notice.partyID !== undefined && Number(notice.partyID) !== party?.id) return;
    for (const lobby of this.#lobbies.keys()) lobby.leave(member);
    this.#absences.get(member)?.end();
    const goodbye = { ...notice, idUser: member };
    // Friends on their way to each other have no party yet.
    const friend = Number(notice.idElseUser);
    if (party) party.tell('DELETE_PLAYER', goodbye, member);
    else if (friend && !areApart(this.world, member, friend)) {
      this.tell([friend], 'DELETE_PLAYER', goodbye);
    }
    party?.remove(member);
  }

  /** A connection is gone; its member may come back to the party by another. */
  drop(member: number, connection: string): void {
    const here = this.#here.get(member);
    if (!here?.delete(connection) || here.size) return;
    this.#here.delete(member);
    for (const lobby of this.#lobbies.keys()) lobby.leave(member);
    const party = this.partyOf(member);
    if (party) this.#miss(party, member);
  }

  #miss(party: Party, member: number): void {
    this.#absences.get(member)?.end();
    const absence = party.timers.part();
    this.#absences.set(member, absence);
    const { grace = 0, patience = MINUTE } = this.game;
    absence.after(grace, () => party.tell('DELETE_PLAYER', { idUser: member }, member));
    absence.after(patience, () => party.remove(member));
  }
}

import type { Timers } from '../timers';
import { perWorld } from '../world/perWorld';
import { paragraphs } from '../world/texts';
import type { Member } from '../world/types';
import type { World } from '../world/world';
import { enliven } from './guests';
import { LiveRoom } from './room';

/** So long a place is kept for who has lost the connection. */
const GRACE = 20_000;

/** All live rooms that are open. */
export class LiveRooms {
  readonly open = new Map<number, LiveRoom>();
  readonly #absences = new Map<number, Timers>();

  constructor(readonly world: World) {}

  find(roomID: unknown): LiveRoom | undefined {
    return this.open.get(Number(String(roomID).replace('room', '')));
  }

  /** Nobody is in two rooms. */
  roomOf(member: number): LiveRoom | undefined {
    return [...this.open.values()].find(({ seats }) => seats.has(member));
  }

  /** Nobody has two. Their device may not have heard of one, and never comes. */
  create(host: Member, subject: string, isPrivate: boolean): LiveRoom {
    for (const old of this.open.values()) if (old.host === host.id) this.close(old);
    const id = this.world.nextId('live', 11);
    const room = new LiveRoom(this.world, id, host.id, subject, isPrivate);
    this.open.set(id, room);
    this.world.timers.after(GRACE, () => room.seats.has(room.host) || this.close(room));
    return room;
  }

  close(room: LiveRoom, why: object = {}): void {
    if (!this.open.delete(room.id)) return;
    for (const { id } of room.guests) this.#back(id);
    room.voices?.close();
    room.announce('roomDeleted', why);
  }

  /** Without its host a room has ended. */
  leave(room: LiveRoom, member: number): void {
    if (!room.seats.has(member)) return;
    this.#back(member);
    room.seats.delete(member);
    room.voices?.leave(member);
    room.lobbyGames.delete(member);
    room.announce('disconnectUser', { idUser: member });
    if (member === room.host) this.close(room);
  }

  /** A sample member comes in, unless they or the room have gone elsewhere meanwhile. */
  bring(room: LiveRoom, id: number): void {
    if (this.open.has(room.id) && !this.roomOf(id)) room.enter(room.sit(id));
  }

  /** A member is here by this connection. */
  arrive(room: LiveRoom, member: number, connection: string): void {
    this.#back(member);
    const seat = room.seats.get(member);
    if (seat) seat.connection = connection;
  }

  /** Their connection is gone; they may come back. */
  lose(member: number, connection: string): void {
    const room = this.roomOf(member);
    if (room?.seats.get(member)?.connection !== connection) return;
    const absence = this.world.timers.part();
    this.#absences.set(member, absence);
    absence.after(GRACE * this.world.switches.pace, () => this.leave(room, member));
  }

  #back(member: number): void {
    this.#absences.get(member)?.end();
    this.#absences.delete(member);
  }
}

/** Some are always open, so that nobody finds the lobby empty. */
export const livesOf = perWorld((world) => {
  const lives = new LiveRooms(world);
  const [rooms = []] = paragraphs('live.txt');
  for (const line of rooms) {
    const [, isPrivate, keys = '', subject = ''] = /^(private )?([^:]+): (.+)/.exec(line) ?? [];
    const [host, ...guests] = keys.split(' ').map((key) => world.sample(key));
    const room = lives.create(host!, subject, !!isPrivate);
    room.sit(host!.id);
    guests.forEach(({ id }, place) => room.sit(id, { coHost: place < 2, muted: place === 1 }));
  }
  enliven(lives);
  return lives;
});

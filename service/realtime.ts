import type { Server } from 'node:http';
import type { Socket } from 'socket.io';
import { Server as SocketServer } from 'socket.io';
import type { Feature, Line, LiveEvent } from './feature';
import { addressOf } from './origin';
import { recordOf } from './relays';
import { answering } from './staff/answering';
import { safely } from './timers';
import { keepToken } from './world/passwords';
import type { Connected, World } from './world/world';

const room = (id: number) => `member ${id}`;
const sessionRoom = (session: string) => `session ${session}`;

/**
 * How much somebody may say: more than any app does, as when many meet in a live at the same moment.
 * What goes beyond it is lost, or those who hear it would hear nothing else.
 */
const measure = { atOnce: 300, aSecond: 60 };

class Measure {
  #left = measure.atOnce;
  #at = performance.now();

  allows(): boolean {
    const now = performance.now();
    const more = ((now - this.#at) / 1000) * measure.aSecond;
    this.#left = Math.min(measure.atOnce, this.#left + more);
    this.#at = now;
    if (this.#left < 1) return false;
    this.#left -= 1;
    return true;
  }
}

export interface Realtime extends Connected {
  /** The line of a member who called by a request. */
  lineOf(member: number): Line;
  /** Sends everybody away. */
  clear(): void;
  close(): Promise<void>;
}

interface EventWords {
  /** How an event is said; undefined: not at all. */
  say: (event: string, payload: unknown) => unknown;
  /** What is answered to who has said something. */
  answer: (event: string, asked: unknown, answer: unknown) => unknown;
  /** Takes away what isn't heard. */
  hear: (payload: unknown) => void;
}

/** Opens the real-time service beside the requests, on the same port. */
export function openRealtime(
  server: Server,
  features: Record<string, Feature>,
  world: () => World,
  words?: EventWords,
): Realtime {
  const io = new SocketServer(server, {
    cors: { origin: '*' },
    serveClient: false,
    maxHttpBufferSize: 100_000,
  });
  const present = new Map<number, number>();
  /** By member: another line gives nobody more to say. */
  const measures = new Map<number, Measure>();
  const listeners = new Map<string, ((event: LiveEvent) => void)[]>();
  for (const { events = {} } of Object.values(features)) {
    for (const [event, listener] of Object.entries(events)) {
      listeners.set(event, [...(listeners.get(event) ?? []), listener]);
    }
  }
  const tell = (to: Pick<Socket, 'emit'>, event: string, payload: unknown) => {
    const said = words ? words.say(event, payload) : payload;
    if (said !== undefined) to.emit(event, said);
  };
  const toMember: Connected['toMember'] = (id, event, payload) =>
    tell(io.to(room(id)), event, payload);
  const toAll: Connected['toAll'] = (event, payload, by) =>
    tell(io.except(apartFrom(by)), event, payload);
  /** Who is apart from a member hears nothing that they do. */
  const apartFrom = (id = 0): string[] => {
    const sender = world().members.get(id);
    const others = sender ? [...present.keys()] : [];
    return others.filter((other) => world().areApart(sender!, other)).map(room);
  };

  io.on('connection', (socket: Socket) => {
    const { idUserSession, token, adminTOKEN } = recordOf(socket.handshake.auth);
    // What a screen says of itself proves nothing.
    const own = world().signedIn(idUserSession, token);
    const from = (own ?? world().signedIn(idUserSession, token, adminTOKEN))?.id;
    if (from !== undefined) {
      void socket.join([room(from), sessionRoom(keepToken(token))]);
      present.set(from, (present.get(from) ?? 0) + 1);
    }
    const left = measures.get(from ?? 0) ?? new Measure();
    if (from !== undefined) measures.set(from, left);
    /** What the screen said of itself. */
    let screen: unknown = {};

    const hear = (event: string, payload: unknown, reply?: (value: unknown) => void) => {
      if (from !== undefined && !own && !answering.events.has(event)) return;
      for (const listener of listeners.get(event) ?? []) {
        safely(() =>
          listener({
            event,
            payload,
            from,
            connection: socket.id,
            here: addressOf(socket.handshake.headers),
            world: world(),
            toMember,
            toAll: (name, sent) => toAll(name, sent, from),
            broadcast: (name, sent) => tell(socket.broadcast.except(apartFrom(from)), name, sent),
            toSender: (name, sent) => tell(socket, name, sent),
            reply: (value) => reply?.(words ? words.answer(event, payload, value) : value),
          }),
        );
      }
    };

    socket.onAny((event: string, ...sent: unknown[]) => {
      if (!left.allows()) return;
      words?.hear(sent[0]);
      if (event === 'onConnectedSocket') screen = sent[0];
      const reply = sent.findLast((value) => typeof value === 'function');
      hear(event, sent[0], reply as (value: unknown) => void);
    });

    // No client can send an event of this name.
    socket.on('disconnect', () => {
      if (from !== undefined) {
        const left = present.get(from)! - 1;
        if (left) present.set(from, left);
        else present.delete(from);
      }
      hear('disconnect', screen);
    });
  });

  return {
    present,
    toMember,
    toAll,
    sendAway: (session) => void io.in(sessionRoom(session)).disconnectSockets(true),
    lineOf: (member) => ({
      toMember,
      broadcast: (event, payload) =>
        tell(io.except([room(member), ...apartFrom(member)]), event, payload),
    }),
    clear: () => io.disconnectSockets(true),
    close: () => io.close(),
  };
}

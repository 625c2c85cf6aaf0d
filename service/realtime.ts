import type { Server } from 'node:http';
import { Server as SocketServer } from 'socket.io';
import type { Feature, Line } from './feature';
import { recordOf } from './relays';
import type { World } from './world/world';

const room = (id: number) => `member ${id}`;

export interface Realtime {
  /** The line of a member who called by a request. */
  lineOf(member: number): Line;
  /** To one member, or to everybody. */
  emit(event: string, payload: unknown, to?: number): void;
  /** How many connections each member holds. */
  present: ReadonlyMap<number, number>;
  close(): Promise<void>;
}

/** Opens the real-time service beside the requests, on the same port. */
export function openRealtime(
  server: Server,
  features: Record<string, Feature>,
  world: () => World,
): Realtime {
  const io = new SocketServer(server, { cors: { origin: '*' }, serveClient: false });
  const present = new Map<number, number>();
  const events = new Map(
    Object.values(features).flatMap((feature) => Object.entries(feature.events ?? {})),
  );
  const toMember = (id: number, event: string, payload: unknown) => {
    io.to(room(id)).emit(event, payload);
  };

  io.on('connection', (socket) => {
    let from: number | undefined;

    // A screen says whose it is once it is connected; some never do.
    socket.on('onConnectedSocket', (said: unknown) => {
      const id = Number(recordOf(said).idUser);
      if (from !== undefined || !world().members.has(id)) return;
      from = id;
      void socket.join(room(id));
      present.set(id, (present.get(id) ?? 0) + 1);
    });

    socket.on('disconnect', () => {
      if (from === undefined) return;
      const left = present.get(from)! - 1;
      if (left) present.set(from, left);
      else present.delete(from);
    });

    socket.onAny((event: string, payload: unknown, ...rest: unknown[]) => {
      const reply = [payload, ...rest].findLast((value) => typeof value === 'function');
      events.get(event)?.({
        event,
        payload,
        from,
        world: world(),
        toMember,
        broadcast: (name, sent) => void socket.broadcast.emit(name, sent),
        toAll: (name, sent) => void io.emit(name, sent),
        toSender: (name, sent) => void socket.emit(name, sent),
        reply: (value) => reply?.(value),
      });
    });
  });

  return {
    present,
    lineOf: (member) => ({
      toMember,
      broadcast: (event, payload) => void io.except(room(member)).emit(event, payload),
    }),
    emit: (event, payload, to) =>
      to === undefined ? void io.emit(event, payload) : toMember(to, event, payload),
    close: () => io.close(),
  };
}

import { randomUUID } from 'node:crypto';
import { recordOf } from '../relays';
import type { Stop, Timers } from '../timers';
import type { Way } from './mediaServer';
import { MediaServer } from './mediaServer';

type Words = Record<string, unknown>;

/** The way between a member's device and the media server, for one voice with its picture. */
interface Talk {
  id: string;
  way: Promise<Way | null>;
  /** Under which number others find what comes in by it; none before it does. */
  feed?: unknown;
}

/** To a member, about the voice of another one; nobody's (0) is the member's own. */
type Tell = (member: number, other: number, talk: string, signal: Words) => void;

const PICTURE = 500_000;

/**
 * Who is heard in a room that a media server carries. The service alone speaks with that server and
 * opens and closes each way: whom it takes the word from is silent, whatever their device does.
 */
export class RoomVoices {
  #server: Promise<{ server: MediaServer; room: unknown }> | null = null;
  #tries = 0;
  #isClosed = false;
  /** Nobody is heard any more. */
  readonly close: Stop;
  readonly #speakers = new Map<number, Talk>();
  /** By listener, then by whom they listen to; null while that one isn't there yet. */
  readonly #heard = new Map<number, Map<number, Talk | null>>();

  constructor(
    /** Each room has one of them; another one when that doesn't answer. */
    private readonly servers: readonly string[],
    timers: Timers,
    private readonly tell: Tell,
  ) {
    this.close = timers.keep(() => {
      this.#isClosed = true;
      this.#server?.then(({ server }) => server.close()).catch(() => {});
      this.#forget();
    });
  }

  /** The member speaks from now on, by this talk. */
  async speak(member: number, id: string, offer: Words): Promise<void> {
    end(this.#speakers.get(member));
    let feed: unknown;
    const comeUp = (event: string) => {
      if (event !== 'webrtcup') return;
      talk.feed = feed;
      this.#spread(member, feed);
    };
    const talk: Talk = { id, way: this.#open(comeUp) };
    this.#speakers.set(member, talk);
    await this.#converse(talk, async (way, { room }) => {
      const join = { request: 'joinandconfigure', ptype: 'publisher', room };
      const { words, description } = await way.ask(join, offer);
      feed = words.id;
      this.tell(member, 0, id, { description });
    });
  }

  /** Nobody hears them any more. */
  silence(member: number): void {
    end(this.#speakers.get(member));
    this.#speakers.delete(member);
    for (const heard of this.#heard.values()) {
      end(heard.get(member));
      heard.delete(member);
    }
  }

  /** The member listens to another one, now or as soon as that one speaks. */
  listen(member: number, other: number): void {
    const heard = this.#heard.get(member) ?? new Map<number, Talk | null>();
    this.#heard.set(member, heard);
    end(heard.get(other));
    heard.set(other, null);
    const speaker = this.#speakers.get(other);
    if (speaker?.feed !== undefined) void this.#hand(member, other, speaker.feed);
  }

  leave(member: number): void {
    this.silence(member);
    this.#heard.get(member)?.forEach(end);
    this.#heard.delete(member);
  }

  /** What a device says to the server. */
  async hear(member: number, other: number, id: string, signal: Words): Promise<void> {
    const talk = other ? this.#heard.get(member)?.get(other) : this.#speakers.get(member);
    if (talk?.id !== id) return;
    const { description, candidate } = signal;
    await this.#converse(talk, async (way) => {
      if (candidate) way.found(recordOf(candidate));
      else await way.ask({ request: 'start' }, recordOf(description));
    });
  }

  /** A speaker has come up: to all who wait for them or have heard them before. */
  #spread(member: number, feed: unknown): void {
    for (const [listener, heard] of this.#heard) {
      if (heard.has(member)) void this.#hand(listener, member, feed);
    }
  }

  async #hand(member: number, other: number, feed: unknown): Promise<void> {
    const heard = this.#heard.get(member)!;
    end(heard.get(other));
    const talk: Talk = { id: randomUUID(), way: this.#open(() => {}) };
    heard.set(other, talk);
    await this.#converse(talk, async (way, { room }) => {
      const join = { request: 'join', ptype: 'subscriber', room, autoupdate: false };
      const { description } = await way.ask({ ...join, streams: [{ feed }] });
      if (heard.get(other) === talk) this.tell(member, other, talk.id, { description });
    });
  }

  async #open(hear: (event: string) => void): Promise<Way | null> {
    const stay = await this.#reach();
    return (await stay?.server.attach(hear).catch(() => null)) ?? null;
  }

  /** What fails here is asked for again by the device that waits for it. */
  async #converse(
    { way: opening }: Talk,
    act: (way: Way, stay: { room: unknown }) => Promise<void>,
  ): Promise<void> {
    const way = await opening;
    const stay = await this.#reach();
    if (way && stay) await act(way, stay).catch(() => {});
  }

  async #reach() {
    if (this.#isClosed) return null;
    this.#server ??= this.#enter();
    return this.#server.catch(() => {
      this.#forget();
      return null;
    });
  }

  async #enter() {
    const address = this.servers[this.#tries++ % this.servers.length]!;
    let isCurrent = true;
    const server = await MediaServer.open(address, () => {
      if (isCurrent) this.#forget();
    });
    try {
      const way = await server.attach(() => {});
      const { words } = await way.ask({
        request: 'create',
        is_private: true,
        publishers: 100,
        bitrate: PICTURE,
      });
      return { server, room: words.room };
    } catch (error) {
      // The next one takes its place.
      isCurrent = false;
      server.close();
      throw error;
    }
  }

  #forget(): void {
    this.#server = null;
    this.#speakers.clear();
    this.#heard.clear();
  }
}

const end = (talk: Talk | null | undefined) => void talk?.way.then((way) => way?.end());

import { randomUUID } from 'node:crypto';
import { recordOf } from '../relays';

type Words = Record<string, unknown>;

interface Told {
  janus: string;
  sender?: number;
  transaction?: string;
  data?: { id: number };
  plugindata?: { data: Words };
  jsep?: Words;
  error?: { reason: string };
}

/** The way from the media server to one device, in one direction. */
export interface Way {
  /** `description`: what the device says of itself, and what it is to hear of the server. */
  ask(words: Words, description?: Words): Promise<{ words: Words; description?: Words }>;
  /** Another place where the device can be reached. */
  found(candidate: Words): void;
  end(): void;
}

/** Milliseconds until a server counts as gone; it answers a question about news after half a minute. */
const PATIENCE = 5000;
const NEWS = 40_000;

/**
 * A stay on a media server, which takes each voice and picture once and hands it on. It speaks with the
 * service alone, and knows it by a secret. Whatever was opened here ends with the stay.
 */
export class MediaServer {
  readonly #ways = new Map<number, (event: string) => void>();
  readonly #answers = new Map<string, (told: Told) => void>();
  readonly #end = new AbortController();

  private constructor(
    readonly address: string,
    private readonly onLost: () => void,
  ) {}

  static async open(address: string, onLost: () => void): Promise<MediaServer> {
    const { data } = await post(address, { janus: 'create' });
    const server = new MediaServer(`${address}/${data!.id}`, onLost);
    void server.#listen();
    return server;
  }

  /** `hear` is told when the way is there ("webrtcup") and gone ("hangup"). */
  async attach(hear: (event: string) => void): Promise<Way> {
    const { data } = await post(this.address, {
      janus: 'attach',
      plugin: 'janus.plugin.videoroom',
    });
    const { id } = data!;
    const address = `${this.address}/${id}`;
    this.#ways.set(id, hear);
    return {
      ask: async (body, jsep) => {
        const transaction = randomUUID();
        const later = new Promise<Told>((resolve, reject) => {
          this.#answers.set(transaction, resolve);
          setTimeout(() => reject(new Error('The media server is silent')), PATIENCE).unref();
        });
        later.catch(() => {}).finally(() => this.#answers.delete(transaction));
        const now = await post(address, { janus: 'message', transaction, body, jsep });
        const told = now.janus === 'ack' ? await later : now;
        const words = recordOf(told.plugindata?.data);
        if (words.error) throw new Error(String(words.error));
        return { words, description: told.jsep };
      },
      found: (candidate) => void post(address, { janus: 'trickle', candidate }).catch(() => {}),
      end: () => {
        if (this.#ways.delete(id)) void post(address, { janus: 'detach' }).catch(() => {});
      },
    };
  }

  close(): void {
    this.#end.abort();
    void post(this.address, { janus: 'destroy' }).catch(() => {});
  }

  async #listen(): Promise<void> {
    const { signal } = this.#end;
    while (!signal.aborted) {
      try {
        const limit = AbortSignal.any([signal, AbortSignal.timeout(NEWS)]);
        const query = new URLSearchParams({ maxev: '20', ...secret() });
        const reply = await fetch(`${this.address}?${query}`, { signal: limit });
        const news = (await reply.json()) as Told | Told[];
        for (const told of [news].flat()) {
          if (told.janus === 'timeout' || told.error) throw new Error(told.error?.reason);
          this.#answers.get(told.transaction ?? '')?.(told);
          this.#ways.get(told.sender ?? 0)?.(told.janus);
        }
      } catch {
        if (signal.aborted) return;
        this.#end.abort();
        this.onLost();
      }
    }
  }
}

const secret = (): Record<string, string> => {
  const { LIVE_MEDIA_SECRET } = process.env;
  return LIVE_MEDIA_SECRET ? { apisecret: LIVE_MEDIA_SECRET } : {};
};

async function post(address: string, words: Words): Promise<Told> {
  const reply = await fetch(address, {
    method: 'POST',
    body: JSON.stringify({ transaction: randomUUID(), ...words, ...secret() }),
    signal: AbortSignal.timeout(PATIENCE),
  });
  const told = (await reply.json()) as Told;
  if (told.error) throw new Error(told.error.reason);
  return told;
}

import { setTimeout } from 'node:timers/promises';
import type { Socket } from 'socket.io-client';
import { io } from 'socket.io-client';
import { samplePassword } from './world/samples/members';

type Sent = Record<string, unknown>;

interface Service {
  url: string;
}

/** The phone of a member whose screen nobody looks at, for tests. */
export class Phone {
  readonly heard: { event: string; data: Sent }[] = [];
  line!: Socket;

  private constructor(
    private readonly service: Service,
    readonly username: string,
    readonly session: { idUserSession: string; token: string },
  ) {}

  static async of(username: string, service: Service): Promise<Phone> {
    const reply = await post(service, '/app/auth/login.php', {
      username,
      password: samplePassword,
    });
    const session = { idUserSession: String(reply.idUser), token: String(reply.token) };
    const phone = new Phone(service, username, session);
    await phone.connect();
    return phone;
  }

  get id(): number {
    return Number(this.session.idUserSession);
  }

  async connect(auth: object = this.session): Promise<void> {
    this.line = io(this.service.url, { transports: ['websocket'], forceNew: true, auth });
    this.line.onAny((event: string, data: Sent) => this.heard.push({ event, data }));
    await new Promise<void>((resolve) => this.line.on('connect', resolve));
  }

  ask(path: string, fields: Sent = {}): Promise<Sent> {
    return post(this.service, path, { ...this.session, ...fields });
  }

  /** The next event of a name; whatever came before it is forgotten. */
  async hear(event: string): Promise<Sent> {
    for (let wait = 0; wait < 500; wait += 1) {
      const place = this.heard.findIndex((each) => each.event === event);
      if (place >= 0) return this.heard.splice(0, place + 1).at(-1)!.data;
      await setTimeout(10);
    }
    throw new Error(`No ${event}, but ${JSON.stringify(this.heard)}`);
  }
}

async function post(service: Service, path: string, fields: Sent) {
  const body = new URLSearchParams(
    Object.entries(fields).map(([name, value]) => [name, String(value)]),
  );
  const response = await fetch(service.url + path, { method: 'POST', body });
  const said = await response.text();
  // The real service may say nothing.
  return said ? (JSON.parse(said) as Sent) : {};
}

/** Sets what `controls.ts` offers, as "switches" or "member". */
export function control(service: Service, what: string, settings: object = {}): Promise<Response> {
  return fetch(`${service.url}/test/${what}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(settings),
  });
}

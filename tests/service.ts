/** The local service as tests steer it; `service/controls.ts` tells all that it takes. */
export class Service {
  isDisturbed = false;

  constructor(readonly url: string) {}

  /** Lets a path go wrong, `times` times or until the end of the test. */
  async fault(
    path: string,
    kind: Fault,
    details: { times?: number; ms?: number; code?: number; error?: string } = {},
  ) {
    this.isDisturbed = true;
    await this.#tell('fault', { path, kind, ...details });
  }

  /** Keeps the next answers of a path back until the returned function lets them go. */
  async hold(path: string, times = 1): Promise<() => Promise<void>> {
    await this.fault(path, 'hold', { times });
    return () => this.fault(path, 'none');
  }

  /** Changes a member's account: {gate: 'terms'}, {gigs: 500} ... */
  async change(username: string, changes: object) {
    await this.#tell('member', { username, ...changes });
  }

  /** Changes what the whole service goes by: {maintenance: true} ... */
  async switch(switches: object) {
    await this.#tell('switches', switches);
  }

  /** Sends a real-time event to one member, or to everybody. */
  async emit(event: string, payload: unknown, to?: number) {
    await this.#tell('emit', { event, payload, to });
  }

  /** The fields of what was sent to a path since the test began. */
  async sent(path: string): Promise<Record<string, string>[]> {
    const requests = (await this.#tell('requests')) as {
      path: string;
      fields: Record<string, string>;
    }[];
    return requests.filter((request) => request.path === path).map(({ fields }) => fields);
  }

  /** What the last e-mail to a member says. */
  async lastMail(): Promise<string | undefined> {
    return ((await this.#tell('mails')) as { text: string }[]).at(-1)?.text;
  }

  async reset() {
    this.isDisturbed = false;
    await this.#tell('reset');
    // An ad would lie over whatever takes a busy machine more than a minute.
    await this.switch({ adLuck: 1000 });
  }

  async #tell(what: string, details: object = {}): Promise<unknown> {
    const response = await fetch(`${this.url}/test/${what}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(details),
    });
    if (!response.ok) throw new Error(await response.text());
    return response.json();
  }
}

type Fault =
  'delay' | 'hold' | 'refuse' | 'cut' | 'lose' | 'twice' | 'hang' | 'garble' | 'status' | 'none';

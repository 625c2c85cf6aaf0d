type Ear = (...said: unknown[]) => void;

/** The classes below those of native modules, as Expo has them. */
export class Emitter {
  readonly #ears = new Map<string, Set<Ear>>();

  addListener(event: string, ear: Ear) {
    this.#ears.set(event, (this.#ears.get(event) ?? new Set()).add(ear));
    return { remove: () => this.removeListener(event, ear) };
  }

  removeListener(event: string, ear: Ear) {
    this.#ears.get(event)?.delete(ear);
  }

  removeAllListeners(event: string) {
    this.#ears.delete(event);
  }

  emit(event: string, ...said: unknown[]) {
    this.#ears.get(event)?.forEach((ear) => ear.apply(this, said));
  }

  listenerCount(event: string) {
    return this.#ears.get(event)?.size ?? 0;
  }
}

/** What the native side keeps until the app releases it. From then on every touch of it throws. */
export class Shared extends Emitter {
  release() {
    Object.setPrototypeOf(this, released);
  }
}

const released = new Proxy(Emitter.prototype, {
  get(known, name, object) {
    if (name in known) return Reflect.get(known, name, object);
    throw new Error(`The app asks for "${String(name)}" of what it has released`);
  },
});

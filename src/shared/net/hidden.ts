/**
 * Somebody who isn't to be known. The service may name them all the same: a form gives that name back to
 * it, and nothing else can read it, neither a screen, a list or an address nor what the device keeps.
 */
export class Hidden {
  readonly #id: string;

  constructor(id: string) {
    this.#id = id;
  }

  /** For forms to the service alone. */
  static idOf(hidden: Hidden): string {
    return hidden.#id;
  }
}

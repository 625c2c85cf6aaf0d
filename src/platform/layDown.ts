/**
 * On a computer the app stands in a frame of a phone's size, which lies down for what is wider than
 * high. A phone is turned by who holds it.
 */
export function layDown(lies: boolean): void {
  globalThis.frameElement?.classList.toggle('lying', lies);
}

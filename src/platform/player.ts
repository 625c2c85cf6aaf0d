/**
 * Safari plays nothing without a touch, but on what a touch has readied: some players are kept for
 * what is heard by itself, as a message that comes in.
 */
const readied = new WeakSet<HTMLAudioElement>();
const free: HTMLAudioElement[] = [];
const kept = 6;

// Only Safari's family knows gestures by this name. Elsewhere the first touch needn't wait for players.
if ('GestureEvent' in globalThis) {
  const ready = () => {
    while (free.length < kept) {
      const player = new Audio();
      player.load();
      readied.add(player);
      free.push(player);
    }
  };
  addEventListener('click', ready, true);
}

export const takePlayer = (): HTMLAudioElement => free.pop() ?? new Audio();

/** Silences it for good: the next who takes a player may get this one. */
export function givePlayerBack(player: HTMLAudioElement): void {
  player.pause();
  player.autoplay = false;
  player.srcObject = null;
  player.removeAttribute('src');
  player.load();
  // A place sought before anything was loaded would be where the next sound starts.
  player.currentTime = 0;
  if (readied.has(player) && free.length < kept) free.push(player);
}

/**
 * Safari plays nothing without a touch, but on what a touch has readied: some players are kept for
 * what is heard by itself, as a message that comes in.
 */
const readied: HTMLAudioElement[] = [];
const kept = 6;

if (typeof document !== 'undefined') {
  const ready = () => {
    while (readied.length < kept) {
      const player = new Audio();
      player.load();
      readied.push(player);
    }
  };
  addEventListener('click', ready, true);
}

export const takePlayer = (): HTMLAudioElement => readied.pop() ?? new Audio();

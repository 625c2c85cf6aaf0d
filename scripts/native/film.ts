import { Shared } from './shared';

/** Seconds. */
const length = 3;
const tick = 0.05;

/**
 * The player of films. At its end, and once it is broken, it plays no more until somebody turns it back, or fetches
 * it anew. As Android's does, it tells its time also at rest.
 */
export class Film extends Shared {
  loop = false;
  currentTime = 0;
  duration = 0;
  status = 'idle';
  #wanted = false;
  #wasPlaying = false;
  #clock = setInterval(() => this.#goOn(), tick * 1000);
  #teller?: ReturnType<typeof setInterval>;

  constructor() {
    super();
    void this.replaceAsync();
  }

  get playing() {
    return this.#wanted && this.duration > 0 && this.currentTime < this.duration;
  }

  set timeUpdateEventInterval(seconds: number) {
    clearInterval(this.#teller);
    const tell = () => this.emit('timeUpdate', { currentTime: this.currentTime });
    if (seconds) this.#teller = setInterval(tell, seconds * 1000);
  }

  play() {
    this.#wanted = true;
  }

  pause() {
    this.#wanted = false;
  }

  async replaceAsync() {
    this.currentTime = 0;
    this.#turn('loading', 0);
    await null;
    this.#turn('readyToPlay', length);
  }

  /** What it has of the film is at its end, and the line is gone. */
  breakOff() {
    this.#turn('error', 0);
  }

  override release() {
    clearInterval(this.#clock);
    clearInterval(this.#teller);
    super.release();
  }

  #turn(status: string, duration: number) {
    this.status = status;
    this.duration = duration;
    this.emit('statusChange', { status });
  }

  #goOn() {
    const { playing } = this;
    if (playing !== this.#wasPlaying) this.emit('playingChange', { isPlaying: playing });
    this.#wasPlaying = playing;
    if (!playing) return;
    this.currentTime = Math.min(this.currentTime + tick, length);
    if (this.currentTime < length) return;
    if (this.loop) this.currentTime = 0;
    this.emit('playToEnd');
  }
}

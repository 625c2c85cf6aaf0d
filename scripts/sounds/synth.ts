/** Samples a second: enough for a phone's loudspeaker. */
export const rate = 32000;
export type Wave = Float32Array;

const notes = ['C', 'C#', 'D', 'D#', 'E', 'F', 'F#', 'G', 'G#', 'A', 'A#', 'B'];

/** "A4" is 440 Hz. */
function pitch(note: string): number {
  const [, name = '', octave = ''] = /^([A-G]#?)(\d)$/.exec(note) ?? [];
  return 440 * 2 ** (Number(octave) - 4 + (notes.indexOf(name) - 9) / 12);
}

export function wave(seconds: number, at: (time: number, index: number) => number): Wave {
  return Float32Array.from({ length: Math.round(seconds * rate) }, (_, i) => at(i / rate, i));
}

export type Part = [at: number, sound: Wave, gain?: number];

/** Sounds put together; in a loop what rings past the end comes back at the start. */
export function mix(seconds: number, parts: Part[], loop = false): Wave {
  const all = new Float32Array(Math.round(seconds * rate));
  for (const [at, sound, gain = 1] of parts) {
    const start = Math.round(at * rate);
    sound.forEach((value, i) => {
      const place = start + i;
      if (loop) all[place % all.length]! += value * gain;
      else if (place < all.length) all[place]! += value * gain;
    });
  }
  return loop ? all : all.map((value, i) => value * fade(i / rate, seconds, 0.05));
}

const sine = (turns: number) => Math.sin(2 * Math.PI * turns);

/** Wood: a round tone that is gone quickly. */
export function marimba(note: string, seconds = 0.7): Wave {
  const hertz = pitch(note);
  return wave(seconds, (t) => {
    const body = sine(hertz * t) * Math.exp(-t * 7);
    const strike = sine(hertz * 3.93 * t) * Math.exp(-t * 26) * 0.35;
    return (body + strike + sine(hertz * 9.2 * t) * Math.exp(-t * 70) * 0.12) * fade(t, seconds);
  });
}

/** Glass and small bells. */
export function bell(note: string, seconds = 1.4): Wave {
  const hertz = pitch(note);
  return wave(seconds, (t) => {
    const shimmer = sine(hertz * 3.5 * t) * Math.exp(-t * 6) * 0.22;
    const tone = sine(hertz * t + shimmer) * Math.exp(-t * 3.4);
    return (tone + sine(hertz * 2.76 * t) * Math.exp(-t * 8) * 0.2) * fade(t, seconds);
  });
}

/** A plucked string. */
export function pluck(note: string, seconds = 1, dull = 0.5): Wave {
  const length = Math.ceil(rate / pitch(note)) + 1;
  const random = dice(length);
  const string = Float32Array.from({ length }, () => random() * 2 - 1);
  // The string is a whole number of samples long: it is played a little faster or slower.
  const speed = (pitch(note) * (length - dull / 2)) / rate;
  const played = wave(seconds * speed + 0.01, (_, i) => {
    const here = i % length;
    const value = string[here]!;
    string[here] = 0.996 * (value * (1 - dull / 2) + (string[(here + 1) % length]! * dull) / 2);
    return value * 0.8;
  });
  return wave(seconds, (t, i) => {
    const at = Math.floor(i * speed);
    const part = i * speed - at;
    return (played[at]! * (1 - part) + played[at + 1]! * part) * fade(t, seconds);
  });
}

/** A soft held tone: chords, basses, the tone of a line that rings. */
export function hum(note: string, seconds: number, bright = 0.2, attack = 0.04): Wave {
  const hertz = pitch(note);
  return wave(seconds, (t) => {
    const tone =
      sine(hertz * t) + bright * sine(2 * hertz * t) + bright * 0.6 * sine(3.002 * hertz * t);
    return tone * Math.min(1, t / attack) * fade(t, seconds, Math.min(0.25, seconds / 3)) * 0.6;
  });
}

/** A tone that slides: drops, lasers, falling things. */
export function slide(from: number, to: number, seconds: number, bright = 0): Wave {
  let turns = 0;
  return wave(seconds, (t) => {
    turns += (from * (to / from) ** (t / seconds)) / rate;
    const tone = sine(turns) + bright * sine(2 * turns) + bright * 0.5 * sine(3 * turns);
    return tone * Math.min(1, t / 0.004) * (1 - t / seconds) ** 1.3;
  });
}

/** Rushing air, rattling, bursts: noise around a frequency that may move. */
export function rush(from: number, to: number, seconds: number, shape = burst, width = 0.7): Wave {
  const random = dice(from + to);
  let low = 0;
  let band = 0;
  return wave(seconds, (t) => {
    const hertz = from * (to / from) ** (t / seconds);
    const step = 2 * Math.sin((Math.PI * Math.min(hertz, rate / 7)) / rate);
    low += step * band;
    band += step * (random() * 2 - 1 - low - width * band);
    return band * shape(t / seconds) * Math.min(1, t / 0.003) * fade(t, seconds);
  });
}
const burst = (part: number) => Math.exp(-part * 5);
export const swell = (part: number) => Math.sin(Math.PI * part) ** 2;

export function kick(): Wave {
  return slide(150, 42, 0.24);
}
export function hat(seconds = 0.06): Wave {
  return rush(8000, 9000, seconds, burst, 0.9);
}
export function clap(): Wave {
  return rush(1700, 1300, 0.16, burst, 0.6);
}
export function jingle(seconds = 0.14): Wave {
  const ring = [4210, 5130, 6470, 7650];
  return wave(seconds, (t) => {
    const metal = ring.reduce((sum, hertz) => sum + sine(hertz * t), 0);
    return metal * 0.22 * Math.exp(-t * 28) * Math.min(1, t / 0.002) * fade(t, seconds);
  });
}

export function scale(sound: Wave, gain: number): Wave {
  return sound.map((value) => value * gain);
}

/** The room around a sound. In a loop the room is already ringing when it starts. */
export function room(sound: Wave, wet = 0.25, size = 1, loop = false): Wave {
  const tail = loop ? 0 : Math.round(0.7 * size * rate);
  const dry = new Float32Array(sound.length + tail);
  dry.set(sound);
  const rounds = loop ? 2 : 1;
  const echo = new Float32Array(dry.length);
  for (const delay of [0.0297, 0.0371, 0.0411, 0.0437]) {
    const line = new Float32Array(Math.round(delay * size * rate));
    let soft = 0;
    for (let i = 0; i < dry.length * rounds; i++) {
      const place = i % line.length;
      const value = line[place]!;
      soft += 0.45 * (value - soft);
      line[place] = dry[i % dry.length]! + soft * 0.78;
      if (i >= dry.length * (rounds - 1)) echo[i % dry.length]! += value * 0.25;
    }
  }
  return dry.map(
    (value, i) => (value + echo[i]! * wet) * (loop ? 1 : fade(i / rate, dry.length / rate, 0.08)),
  );
}

function fade(time: number, seconds: number, over = 0.015): number {
  return Math.min(1, Math.max(0, (seconds - time) / over));
}

/** The same numbers every time, so that a sound never changes by itself. */
function dice(seed: number): () => number {
  let state = (Math.round(seed) % 2147483646) + 1;
  return () => (state = (state * 48271) % 2147483647) / 2147483647;
}

/** Everything equally loud: the loudest moment counts, and no sample goes past the top. */
export function master(sound: Wave, level = 0.2): Wave {
  const span = Math.min(sound.length, Math.round(0.3 * rate));
  let sum = 0;
  let loudest = 0;
  sound.forEach((value, i) => {
    sum += value * value;
    if (i >= span) sum -= sound[i - span]! ** 2;
    loudest = Math.max(loudest, sum / span);
  });
  const gain = level / Math.sqrt(loudest);
  return sound.map((value) => {
    const loud = Math.abs(value * gain);
    // Above .5 it bends instead of breaking.
    const kept = loud < 0.5 ? loud : 0.5 + 0.32 * Math.tanh((loud - 0.5) / 0.32);
    return Math.sign(value) * kept;
  });
}

/** Without the silence that a room leaves behind. */
export function trim(sound: Wave): Wave {
  const heard = 0.002;
  const start = sound.findIndex((value) => Math.abs(value) > heard);
  const end = sound.findLastIndex((value) => Math.abs(value) > heard);
  return sound.slice(start, end + 1).map((value, i) => value * fade(i, end - start, rate * 0.02));
}

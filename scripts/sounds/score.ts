import type { Part, Wave } from './synth';
import {
  bell,
  clap,
  hat,
  hum,
  jingle,
  kick,
  marimba,
  mix,
  pluck,
  rate,
  room,
  rush,
  scale,
  slide,
  swell,
  wave,
} from './synth';

/** Notes one after another, `step` seconds apart. */
function run(play: (note: string) => Wave, notes: string, step: number, at = 0): Part[] {
  return notes
    .split(' ')
    .flatMap((note, i): Part[] => (note === '-' ? [] : [[at + i * step, play(note)]]));
}
const chord = (play: (note: string) => Wave, notes: string, at = 0) => run(play, notes, 0.012, at);
const beats = (play: () => Wave, pattern: string, step: number, gain: number): Part[] =>
  [...pattern].flatMap((hit, i): Part[] => (hit === 'x' ? [[i * step, play(), gain]] : []));
const long = (seconds: number) => (note: string) => hum(note, seconds);

/** Short sounds, by the name the screens play them with. */
export const effects: Record<string, () => Wave> = {
  // Members, messages, calls
  vov: () => room(mix(0.9, [...run(marimba, 'G5 C6', 0.09), [0.2, bell('E6', 0.7), 0.5]]), 0.3),
  vov_christmas: () =>
    room(
      mix(1.3, [...run(bell, 'G5 C6 E6 G6', 0.09), ...beats(jingle, 'x.x.x.xx', 0.09, 0.6)]),
      0.3,
    ),
  react: () =>
    room(
      mix(0.35, [
        [0, slide(420, 980, 0.11)],
        [0.07, marimba('E6', 0.3), 0.6],
      ]),
      0.15,
    ),
  user_online: () => room(mix(0.8, run(marimba, 'E5 A5', 0.11)), 0.25),
  exclamation_sound: () =>
    room(mix(1.1, [...chord(bell, 'A5 E6'), ...chord(bell, 'A5 E6', 0.2)]), 0.25),
  end_call: () => room(mix(0.8, run(long(0.2), 'E5 C5 A4', 0.15)), 0.12),

  // Right and wrong
  good_answer: () =>
    room(mix(1, [...run(marimba, 'C5 E5 G5', 0.07), [0.21, bell('C6', 0.8), 0.8]]), 0.25),
  good_answer_quizz: () =>
    room(mix(0.9, [...run(bell, 'G5 B5 D6', 0.065), [0.2, bell('G6', 0.7)]]), 0.25),
  bad_answer: () =>
    room(mix(0.75, [...run(long(0.22), 'D#4 A3', 0.17), [0, hum('E4', 0.2, 0.6), 0.5]]), 0.12),
  negative: () =>
    room(
      mix(
        0.7,
        run((note) => hum(note, 0.24, 0.5), 'F4 C#4', 0.14),
      ),
      0.12,
    ),
  disappointed: () =>
    room(
      mix(1.7, [
        ...run((note) => hum(note, 0.3, 0.45), 'G4 F#4 F4', 0.3),
        [0.9, slide(330, 285, 0.75, 0.4), 0.7],
      ]),
      0.2,
    ),
  result: () =>
    room(
      mix(1.9, [...run(marimba, 'C5 E5 G5 C6 G5 C6', 0.1), ...chord(bell, 'C5 E5 G5 C6 E6', 0.62)]),
      0.3,
    ),

  // Purse, chests, gifts
  gigs_bonus: () =>
    room(
      mix(1.2, [
        ...run(bell, 'B5 E6', 0.08),
        ...run(bell, 'G#6 B6 E6 B6', 0.06, 0.2),
        ...beats(jingle, '..x.x.xx', 0.07, 0.35),
      ]),
      0.3,
    ),
  chest_open_waiting: () =>
    mix(
      0.55,
      [0, 0.09, 0.17, 0.25, 0.32].flatMap((at, i): Part[] => [
        [at, slide(150 + 22 * i, 90, 0.09, 0.5), 0.8],
        [at, rush(900 + 200 * i, 700, 0.07), 0.8],
      ]),
    ),
  chest_opened: () =>
    room(
      mix(2.1, [
        [0, rush(300, 4200, 0.45, swell), 0.6],
        [0.3, kick()],
        ...run(bell, 'C5 G5 C6 E6 G6 C7', 0.06, 0.34),
        ...chord(long(1.2), 'C4 G4 C5 E5', 0.36),
      ]),
      0.35,
    ),
  tovrenoel_sound_gift: () =>
    room(
      mix(1.3, [
        [0, slide(1900, 700, 0.7), 0.25],
        ...run(bell, 'E6 C6 G5', 0.16, 0.1),
        ...beats(jingle, 'x.x.x.x.x', 0.1, 0.5),
      ]),
      0.3,
    ),
  christmas_opening: () =>
    room(
      mix(2, [
        [0, rush(1200, 5200, 0.3, swell), 0.6],
        ...run(bell, 'G5 C6 E6 G6 E6 G6 C7', 0.08, 0.2),
        ...beats(jingle, 'x.xxx.xxx.xx', 0.1, 0.5),
      ]),
      0.35,
    ),
  christmas_sound: () =>
    room(
      mix(3.4, [
        ...run(bell, 'E5 G5 C6 - B5 A5 G5 - E5 A5 G5 - C6', 0.19),
        ...chord(bell, 'C5 E5', 2.28),
        ...beats(jingle, 'x.x.x.x.x.x.x.xxx', 0.15, 0.45),
      ]),
      0.35,
    ),

  // Live rooms
  ask_join_live: () =>
    room(
      mix(0.8, [
        [0, clap(), 0.5],
        [0.12, clap(), 0.5],
        [0.26, marimba('A5'), 0.8],
      ]),
      0.25,
    ),
  ask_to_cohost: () => room(mix(0.9, run(marimba, 'D5 F#5 A5', 0.1)), 0.25),
  transfert: () =>
    room(mix(1.1, [[0, rush(500, 3200, 0.3, swell), 0.5], ...chord(bell, 'D5 A5 D6', 0.24)]), 0.3),
  tovrelive_new_poll: () => room(mix(1, [...run(marimba, 'C5 G5 E5 C6', 0.09)]), 0.25),
  tovrelive_end_poll: () =>
    room(mix(1.1, [...run(marimba, 'C6 E5 G5', 0.09), ...chord(marimba, 'C5 E5 G5', 0.3)]), 0.25),
  user_connect_room_tovrelive: () => room(mix(0.7, run(long(0.2), 'C5 G5', 0.1)), 0.2),
  user_disconnect_room_tovrelive: () => room(mix(0.7, run(long(0.2), 'G5 C5', 0.1)), 0.2),

  // Card games
  card_put: () =>
    mix(0.16, [
      [0, rush(2600, 1100, 0.08), 1],
      [0.03, slide(190, 120, 0.07), 0.5],
    ]),
  uno: () =>
    room(
      mix(1.2, [
        ...run((note) => hum(note, 0.16, 0.6), 'G4 C5', 0.11),
        ...chord((note) => hum(note, 0.6, 0.5), 'E5 G5 C6', 0.24),
      ]),
      0.25,
    ),
  reverse_uno: () =>
    room(
      mix(0.7, [
        [0, rush(600, 3600, 0.22, swell), 0.7],
        [0.2, rush(3600, 600, 0.26, swell), 0.7],
        ...run(marimba, 'A5 E5', 0.14, 0.1),
      ]),
      0.2,
    ),
  red_uno: () => room(mix(0.9, chord(marimba, 'C5 E5 G5')), 0.25),
  blue_uno: () => room(mix(0.9, chord(marimba, 'D5 F5 A5')), 0.25),
  green_uno: () => room(mix(0.9, chord(marimba, 'E5 G5 B5')), 0.25),
  yellow_uno: () => room(mix(0.9, chord(marimba, 'G5 B5 D6')), 0.25),

  // Memo: one clear note a key
  memo_do: () =>
    mix(0.75, [
      [0, marimba('C5')],
      [0, hum('C5', 0.7, 0.15), 0.5],
    ]),
  memo_re: () =>
    mix(0.75, [
      [0, marimba('D5')],
      [0, hum('D5', 0.7, 0.15), 0.5],
    ]),
  memo_mi: () =>
    mix(0.75, [
      [0, marimba('E5')],
      [0, hum('E5', 0.7, 0.15), 0.5],
    ]),
  memo_fa: () =>
    mix(0.75, [
      [0, marimba('F5')],
      [0, hum('F5', 0.7, 0.15), 0.5],
    ]),

  // Sea, arena, road
  rocket: () =>
    room(
      mix(1.1, [
        [0, rush(300, 3400, 1, swell)],
        [0, slide(210, 1150, 0.95), 0.2],
      ]),
      0.15,
    ),
  explode: () =>
    room(
      mix(1.5, [
        [0, rush(2600, 90, 1.2), 1.3],
        [0, slide(120, 32, 0.8), 1.3],
        [0.05, rush(900, 300, 0.5), 0.7],
      ]),
      0.3,
      1.3,
    ),
  water_plop: () =>
    room(
      mix(0.6, [
        [0, slide(260, 900, 0.09)],
        [0.1, slide(420, 1300, 0.07), 0.6],
        [0, rush(1500, 500, 0.4), 0.4],
      ]),
      0.2,
    ),
  bonus_pop: () =>
    room(
      mix(0.4, [
        [0, slide(300, 1100, 0.1)],
        [0.1, bell('E6', 0.3), 0.5],
      ]),
      0.2,
    ),
  bonus_get: () => room(mix(0.7, run(marimba, 'E5 B5 E6', 0.06)), 0.25),
  shield: () =>
    room(
      mix(1.1, [[0, rush(700, 2600, 0.6, swell), 0.5], ...chord(long(0.9), 'D4 A4 D5 F#5')]),
      0.3,
    ),
  thunder: () =>
    room(
      mix(1.6, [
        [0, rush(6000, 2500, 0.12), 1.6],
        [0.06, rush(1400, 70, 1.4), 1.6],
        [0.3, rush(500, 60, 1.1, swell), 1],
      ]),
      0.35,
      1.4,
    ),
  shoot: () =>
    mix(0.26, [
      [0, slide(1500, 240, 0.2, 0.5)],
      [0, rush(4000, 1500, 0.08), 0.5],
    ]),
  hitted: () =>
    room(
      mix(0.5, [
        [0, kick(), 1.2],
        [0, clap(), 0.8],
        [0.08, marimba('A5', 0.35), 0.7],
      ]),
      0.15,
    ),
  lose: () =>
    room(
      mix(1.1, [
        ...run((note) => hum(note, 0.2, 0.5), 'A4 F4 D4', 0.14),
        [0.42, slide(147, 70, 0.6, 0.4), 0.9],
      ]),
      0.2,
    ),
  boom: () =>
    room(
      mix(0.9, [
        [0, slide(140, 36, 0.6), 1.3],
        [0, rush(1300, 120, 0.5), 1],
      ]),
      0.25,
      1.2,
    ),
  carhit: () =>
    room(
      mix(0.6, [
        [0, rush(3400, 500, 0.25), 1.2],
        [0, kick()],
        ...run((note) => scale(bell(note, 0.3), 0.3), 'F#6 C6 D#6', 0.05, 0.03),
      ]),
      0.15,
    ),
  enginestart: () =>
    mix(1.2, [
      [0, engine(), 1],
      [0, rush(200, 420, 1.1, swell), 0.5],
    ]),

  // The night room's wheel, the coin
  roulete_game_play: () => room(mix(3, wheel()), 0.15),
  roulette_game_done: () =>
    room(
      mix(1.2, [
        [0, rush(2500, 1500, 0.06)],
        [0.1, rush(2500, 1500, 0.05), 0.7],
        ...run(bell, 'E6 A6', 0.1, 0.2),
      ]),
      0.25,
    ),
  rezizido: () =>
    room(mix(1.3, [...run(marimba, 'G5 E5 G5 C6', 0.1), [0.4, bell('G6', 0.8), 0.7]]), 0.3),
};

/** Sounds that go round without end. */
export const loops: Record<string, () => Wave> = {
  ringtone: () => {
    const phrase = 'G5 C6 E6 D6 - C6 G5 -';
    const notes = [...run(marimba, phrase, 0.15), ...run(marimba, phrase, 0.15, 1.2)];
    return room(mix(3.6, [...notes, ...run(bell, 'C5 - G5 - C5 - G5', 0.3)], true), 0.3, 1, true);
  },
  waiting_ringtone: () => mix(4.4, [[0.05, hum('A4', 1.4, 0.08, 0.06)]], true),
  ding_rezizido: () =>
    room(
      mix(
        0.8,
        [
          [0, bell('E6', 0.5)],
          [0.2, marimba('E5', 0.3), 0.5],
          [0.4, bell('B5', 0.5)],
          [0.6, marimba('E5', 0.3), 0.5],
        ],
        true,
      ),
      0.2,
      1,
      true,
    ),
  dezarodader: () => suspense(),
  tovrenoel_sound: () => christmas(),
};

/** Music that the service sends, by its place among the service's medias. */
export const streams: Record<string, () => Wave> = {
  'games/vovuvor_aded/music_pyramid': () => desert(),
};

function engine(): Wave {
  let turns = 0;
  return wave(1.2, (t) => {
    const hertz = t < 0.35 ? 34 + 10 * Math.sin(t * 60) : 50 + 95 * Math.min(1, (t - 0.35) * 2);
    turns += hertz / rate;
    const stroke = 2 * (turns % 1) - 1;
    return (
      stroke * (0.7 + 0.3 * Math.sin(turns * 3)) * Math.min(1, t / 0.02) * (1 - t / 1.2) ** 0.6
    );
  });
}

/** A ball that runs round, slower and slower. */
function wheel(): Part[] {
  const parts: Part[] = [[0, rush(700, 350, 2.9, swell), 0.25]];
  for (let at = 0, gap = 0.045; at < 2.8; at += gap, gap *= 1.045) {
    parts.push([at, rush(3200, 2200, 0.035), 0.9]);
  }
  return parts;
}

const bars = (count: number, pattern: string) => pattern.repeat(count);

/** Sixteen seconds of a quiz against the clock. */
function suspense(): Wave {
  const step = 0.125;
  const roots = ['A2', 'F2', 'C3', 'G2', 'A2', 'F2', 'D3', 'E3'];
  const chords = [
    'A3 C4 E4',
    'A3 C4 F4',
    'G3 C4 E4',
    'G3 B3 D4',
    'A3 C4 E4',
    'A3 C4 F4',
    'A3 D4 F4',
    'G#3 B3 E4',
  ];
  const tune = [
    'E5 - A5 - E5 - C5 D5',
    'C5 - F5 - E5 - C5 -',
    'G5 - E5 - C5 - D5 E5',
    'D5 - B4 - D5 - G5 -',
    'A5 - E5 - C5 - D5 E5',
    'F5 - C5 - A4 - C5 -',
    'F5 - E5 - D5 - A4 -',
    'E5 - G#5 - B5 - - -',
  ];
  const parts: Part[] = [
    ...beats(kick, bars(8, 'x...x...x...x...'), step, 0.75),
    ...beats(() => hat(0.04), bars(8, '..x...x...x...xx'), step, 0.3),
    ...beats(clap, bars(8, '....x.......x...'), step, 0.3),
  ];
  roots.forEach((root, bar) => {
    const at = bar * 2;
    parts.push(
      ...run(
        (note) => scale(hum(note, 0.22, 0.5, 0.01), 0.75),
        [root, '-', root, root, '-', root, '-', root].join(' '),
        0.25,
        at,
      ),
    );
    parts.push(...chord((note) => scale(hum(note, 1.95, 0.15, 0.15), 0.2), chords[bar]!, at));
    parts.push(...run((note) => scale(marimba(note, 0.5), 0.5), tune[bar]!, 0.25, at));
  });
  return room(mix(16, parts, true), 0.22, 1, true);
}

/** Bells, strings and a sleigh. */
function christmas(): Wave {
  const beat = 0.5;
  const chords = [
    'C4 E4 G4',
    'A3 C4 E4',
    'F3 A3 C4',
    'G3 B3 D4',
    'C4 E4 G4',
    'E4 G4 B4',
    'F4 A4 C5',
    'G3 B3 D4',
  ];
  const tune = [
    'G5 - E5 G5 C6 - G5 -',
    'A5 - C6 B5 A5 - E5 -',
    'F5 - A5 G5 F5 - C5 D5',
    'D5 E5 F5 - G5 - - -',
    'G5 - E5 G5 C6 - D6 -',
    'E6 - D6 B5 G5 - B5 -',
    'A5 B5 C6 - A5 - F5 -',
    'G5 - B5 - D6 - B5 -',
  ];
  const parts: Part[] = [...beats(jingle, bars(8, 'x.x.x.xx'), beat / 2, 0.3)];
  chords.forEach((notes, bar) => {
    const at = bar * 4 * beat;
    const [root = 'C4', third = 'E4', fifth = 'G4'] = notes.split(' ');
    parts.push(...chord((note) => scale(hum(note, 1.95, 0.1, 0.25), 0.22), notes, at));
    parts.push(
      ...run(
        (note) => scale(pluck(note, 0.9), 0.4),
        [root, fifth, third, fifth].join(' '),
        beat,
        at,
      ),
    );
    parts.push(...run((note) => scale(bell(note, 1.1), 0.55), tune[bar]!, beat / 2, at));
  });
  return room(mix(16, parts, true), 0.35, 1.2, true);
}

/** Drums and a lute, for cars around a pyramid. */
function desert(): Wave {
  const step = 0.14;
  const length = 8 * 16 * step;
  const tom = (note: string) => slide(note === 'D3' ? 190 : 120, note === 'D3' ? 120 : 70, 0.2);
  const tune = [
    'E4 - F4 G#4 A4 - G#4 F4 E4 - E4 - B4 - A4 -',
    'G#4 - A4 B4 C5 - B4 A4 G#4 - F4 - E4 - - -',
    'E5 - D5 C5 B4 - C5 B4 A4 - G#4 - A4 - B4 -',
    'C5 B4 A4 G#4 F4 - G#4 F4 E4 - - - E4 - - -',
  ];
  const parts: Part[] = [
    ...beats(() => tom('A2'), bars(8, 'x.....x.x.......'), step, 0.9),
    ...beats(() => tom('D3'), bars(8, '...x......x.x.xx'), step, 0.55),
    ...beats(() => hat(0.05), bars(8, 'x.x.x.x.x.x.x.x.'), step, 0.2),
    ...beats(clap, bars(8, '....x.......x...'), step, 0.25),
  ];
  for (let bar = 0; bar < 8; bar++) {
    const at = bar * 16 * step;
    parts.push(
      ...chord(
        (note) => scale(hum(note, 16 * step, 0.3, 0.1), 0.28),
        bar % 4 === 1 ? 'F2 C3' : 'E2 B2',
        at,
      ),
    );
    parts.push(...run((note) => scale(pluck(note, 0.8, 0.35), 0.75), tune[bar % 4]!, step, at));
  }
  return room(mix(length, parts, true), 0.2, 1, true);
}

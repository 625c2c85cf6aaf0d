/** Small animated GIFs, each drawn by a formula: for the GIF catalogue that the service plays. */
export interface MovingPicture {
  title: string;
  /** What it is found by. */
  words: string;
  width: number;
  height: number;
  /**
   * The colour at a place and a moment: a position in `colors`. The middle is 0, 0, the shorter side
   * goes from -1 to 1, downwards; time goes from 0 to 1 and round again.
   */
  draw: (x: number, y: number, time: number) => number;
}

const colors = [
  0xf90066, 0x40005d, 0xffffff, 0xffd23f, 0x7f5bff, 0xff7aa8, 0x2a1626, 0x3cc2a3, 0x4aa8f0,
  0xffb37a, 0xe0245e, 0xd9d2ff, 0x1b1035, 0x8d0086, 0xffe7b3, 0x77108f,
];
const [
  pink,
  purple,
  white,
  yellow,
  violet,
  rose,
  ink,
  green,
  blue,
  ,
  red,
  lilac,
  night,
  plum,
  cream,
] = colors.keys();

const round = Math.PI * 2;
const wave = (time: number) => Math.sin(time * round);
const isIn = (x: number, y: number, radius: number) => x * x + y * y < radius * radius;
/** Always the same for the same numbers, and scattered all over from 0 to 1. */
const chance = (seed: number) => Math.abs(Math.sin(seed * 91.7) * 4373.1) % 1;

function face(x: number, y: number, mouth: (x: number, y: number) => boolean, ground: number) {
  if (!isIn(x, y, 0.72)) return ground;
  const eye = isIn(Math.abs(x) - 0.27, (y + 0.18) * 0.7, 0.09);
  return eye ? ink! : mouth(x, y) ? red! : yellow!;
}

export const movingPictures = new Map(
  Object.entries<MovingPicture>({
    coeur: {
      title: 'Cœur qui bat',
      words: 'cœur coeur amour love heart je t’aime',
      width: 200,
      height: 180,
      draw(x, y, time) {
        const size = 0.62 + 0.08 * Math.max(0, wave(time * 2));
        const [u, v] = [x / size, -y / size + 0.15];
        const edge = (u * u + v * v - 1) ** 3 - u * u * v ** 3;
        return edge < 0 ? (isIn(u + 0.45, v - 0.55, 0.18) ? white! : pink!) : rose!;
      },
    },
    mdr: {
      title: 'Mort de rire',
      words: 'mdr lol rire haha drôle ptdr',
      width: 200,
      height: 200,
      draw(x, y, time) {
        const shake = 0.05 * wave(time * 3);
        const open = 0.2 + 0.12 * Math.abs(wave(time * 3));
        return face(
          x,
          y - shake,
          (u, v) => v > 0.12 && isIn(u, (v - 0.12) * (0.4 / open), 0.4),
          violet!,
        );
      },
    },
    non: {
      title: 'Non non non',
      words: 'non no jamais nope',
      width: 200,
      height: 160,
      draw: (x, y, time) =>
        face(
          x - 0.22 * wave(time),
          y,
          (u, v) => Math.abs(v - 0.32) < 0.05 && Math.abs(u) < 0.3,
          green!,
        ),
    },
    oui: {
      title: 'Oui !',
      words: 'oui yes ok d’accord content happy',
      width: 200,
      height: 220,
      draw: (x, y, time) =>
        face(
          x,
          y - 0.2 * wave(time),
          (u, v) => isIn(u, v - 0.1, 0.42) && !isIn(u, v - 0.02, 0.4) && v > 0.12,
          blue!,
        ),
    },
    wow: {
      title: 'Wow',
      words: 'wow waouh choc incroyable quoi',
      width: 220,
      height: 160,
      draw(x, y, time) {
        const turn = Math.atan2(y, x) / round + time / 8;
        const ray = Math.floor(turn * 16 + 32) % 2 ? yellow! : cream!;
        return isIn(x, y, 0.34 + 0.06 * wave(time)) ? pink! : ray;
      },
    },
    danse: {
      title: 'Ça danse',
      words: 'danse musique dance music soirée fête',
      width: 220,
      height: 150,
      draw(x, y, time) {
        const bar = Math.floor((x + 1.5) * 4);
        const height = 0.35 + 0.45 * Math.abs(wave(time * (1 + (bar % 3)) + chance(bar)));
        const isGap = ((x + 1.5) * 4) % 1 < 0.2;
        return !isGap && y > 0.8 - height * 1.7 && y < 0.8
          ? [pink!, violet!, yellow!][bar % 3]!
          : night!;
      },
    },
    bravo: {
      title: 'Bravo !',
      words: 'bravo félicitations confettis anniversaire party fête',
      width: 200,
      height: 240,
      draw(x, y, time) {
        const column = Math.floor((x + 2) * 5);
        const fall = (y + 3 - time * 2 - chance(column)) * 3;
        const seed = column * 7 + (Math.floor(fall) % 6);
        const isPaper = Math.abs((((x + 2) * 5) % 1) - 0.5) < 0.25 && fall % 1 < 0.35;
        return isPaper
          ? [pink!, yellow!, green!, blue!, white!][Math.floor(chance(seed) * 5)]!
          : purple!;
      },
    },
    nuit: {
      title: 'Bonne nuit',
      words: 'nuit dodo bonne nuit sleep étoiles lune night',
      width: 220,
      height: 170,
      draw(x, y, time) {
        if (isIn(x, y, 0.5) && !isIn(x - 0.25, y + 0.12, 0.45)) return cream!;
        const [column, row] = [Math.floor((x + 2) * 4), Math.floor((y + 2) * 4)];
        const seed = column * 31 + row;
        const light = 0.12 * Math.abs(wave(time + chance(seed)));
        const isStar = isIn((x + 2) * 4 - column - 0.5, (y + 2) * 4 - row - 0.5, light);
        return isStar && chance(seed + 1) > 0.4 ? lilac! : night!;
      },
    },
    triste: {
      title: 'Trop triste',
      words: 'triste pluie sad pleure cry',
      width: 200,
      height: 190,
      draw(x, y, time) {
        const isDrop = isIn(Math.abs(x) - 0.27, y - ((time * 2) % 1) * 0.8 + 0.05, 0.07);
        if (isDrop) return blue!;
        return face(
          x,
          y,
          (u, v) => isIn(u, v - 0.5, 0.26) && !isIn(u, v - 0.56, 0.25) && v < 0.45,
          plum!,
        );
      },
    },
  }),
);

const frames = 16;

/** The whole file. */
export function drawGIF({ width, height, draw }: MovingPicture): Buffer {
  const half = Math.min(width, height) / 2;
  const parts = [
    Buffer.from('GIF89a'),
    shorts(width, height),
    Buffer.from([0xf3, 0, 0]),
    Buffer.from(colors.flatMap((color) => [color >> 16, (color >> 8) & 255, color & 255])),
    Buffer.from([0x21, 0xff, 11]),
    Buffer.from('NETSCAPE2.0'),
    Buffer.from([3, 1, 0, 0, 0]),
  ];
  for (let frame = 0; frame < frames; frame += 1) {
    const pixels = Uint8Array.from({ length: width * height }, (_, place) =>
      draw(
        ((place % width) - width / 2) / half,
        (Math.floor(place / width) - height / 2) / half,
        frame / frames,
      ),
    );
    parts.push(
      Buffer.from([0x21, 0xf9, 4, 4, 7, 0, 0, 0, 0x2c]),
      shorts(0, 0, width, height),
      Buffer.from([0, 4]),
      ...inBlocks(compress(pixels)),
    );
  }
  return Buffer.concat([...parts, Buffer.from([0x3b])]);
}

function shorts(...values: number[]): Buffer {
  return Buffer.from(values.flatMap((value) => [value & 255, value >> 8]));
}

function inBlocks(data: Buffer): Buffer[] {
  const blocks = [];
  for (let start = 0; start < data.length; start += 255) {
    const block = data.subarray(start, start + 255);
    blocks.push(Buffer.from([block.length]), block);
  }
  return [...blocks, Buffer.from([0])];
}

/** LZW with codes that grow from 5 to 12 bits, as the format wants it for 16 colours. */
function compress(pixels: Uint8Array): Buffer {
  const [clear, end] = [16, 17];
  const bytes: number[] = [];
  let [bits, held] = [0, 0];
  let size = 5;
  let next = end + 1;
  let known = new Map<number, number>();
  const write = (code: number) => {
    bits |= code << held;
    for (held += size; held >= 8; held -= 8) {
      bytes.push(bits & 255);
      bits >>= 8;
    }
  };

  write(clear);
  let run = pixels[0]!;
  for (const pixel of pixels.subarray(1)) {
    const longer = (run << 4) | pixel;
    const code = known.get(longer);
    if (code !== undefined) {
      run = code;
      continue;
    }
    write(run);
    if (next < 4096) {
      known.set(longer, next);
      if (next === 1 << size) size += 1;
      next += 1;
    } else {
      write(clear);
      known = new Map();
      size = 5;
      next = end + 1;
    }
    run = pixel;
  }
  write(run);
  write(end);
  bytes.push(bits & 255);
  return Buffer.from(bytes);
}

import type { LayerKind, Spot, StoryText } from '../StoryLayers';
import { page } from '../page';

type Layer = Partial<Pick<StoryText, 'text' | 'style'>> & { question?: string };

/** Around what is seen of a layer. */
const margin = 10;

/** Above and below stand, over a story, whose it is and where it is answered. */
const edge = 100;

type Layers = Record<LayerKind, readonly Layer[]>;

/** For a new layer: the middle of the page, or the nearest place where nothing lies yet. */
export function freeSpot(made: Layers, film: boolean, kind: LayerKind, layer: Layer): Spot {
  const kinds = ['texts', 'gifs', 'poll'] as const;
  const taken = kinds.flatMap((each) => made[each].map((other) => boxOf(each, other, film)));
  const own = boxOf(kind, layer, film);
  const room = Math.max(0, (page.height - own.height) / 2 - edge);
  const covered = (away: number) =>
    taken.reduce((sum, box) => sum + overlap({ ...own, x: 0, y: away }, box), 0);
  const places = Array.from({ length: Math.floor(room / 10) + 1 }, (_, step) => step * 10);
  const best = places
    .flatMap((away) => [-away, away])
    .map((away) => ({ away, covers: covered(away) }))
    .reduce((found, next) => (next.covers < found.covers ? next : found));
  return { x: -own.x, y: best.away - own.y, scale: 1 };
}

interface Box {
  /** Its middle, from that of the page. */
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Where a layer lies, as near as its words tell. */
function boxOf(kind: LayerKind, { text = '', question = '', style }: Layer, film: boolean): Box {
  const { x, y, scale }: Spot = style ?? { x: 0, y: 0, scale: 1 };
  const lines = (words: string, perLine: number) =>
    words.split('\n').reduce((sum, line) => sum + Math.max(1, Math.ceil(line.length / perLine)), 0);
  const { width, height } = {
    texts: {
      width: Math.min(page.width, text.length * 11 + 36),
      height: lines(text, 33) * 26 + 36,
    },
    gifs: { width: 120, height: 120 },
    poll: { width: 296, height: 142 + (question ? lines(question, 24) * 25 + 24 : 0) },
  }[kind];
  // Over a video it rests at the upper edge, and all but texts at the left one.
  const left = film && kind !== 'texts' ? (width - page.width) / 2 : 0;
  const top = film ? (height - page.height) / 2 : 0;
  return { x: x + left, y: y + top, width: width * scale, height: height * scale };
}

function overlap(one: Box, other: Box): number {
  const along = (axis: 'x' | 'y', size: 'width' | 'height') =>
    Math.max(0, (one[size] + other[size]) / 2 - margin - Math.abs(one[axis] - other[axis]));
  return along('x', 'width') * along('y', 'height');
}

import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Lay } from './cropping';
import { seenIn, within } from './cropping';

test('a photo never leaves its frame, and what is seen there is what is kept', () => {
  const wide = { width: 2000, height: 1000 };
  const square = { width: 300, height: 300 };
  const cases: [Lay, [x: number, y: number, width: number, height: number]][] = [
    [{ zoom: 1, x: 0, y: 0 }, [500, 0, 1000, 1000]],
    // Pulled to the right, more of its left side shows, up to the edge.
    [{ zoom: 1, x: 60, y: 80 }, [300, 0, 1000, 1000]],
    [{ zoom: 1, x: 900, y: 0 }, [0, 0, 1000, 1000]],
    [{ zoom: 2, x: 0, y: -900 }, [750, 500, 500, 500]],
    [{ zoom: 0.2, x: 0, y: 0 }, [500, 0, 1000, 1000]],
  ];
  for (const [lay, [x, y, width, height]] of cases) {
    const seen = seenIn(wide, square, within(wide, square, lay));
    assert.deepEqual(seen, { x, y, width, height }, JSON.stringify(lay));
  }
});

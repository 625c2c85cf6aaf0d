import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Spot } from '../ui/Followed.types';
import { home } from '../ui/Followed.types';
import { seenIn, within } from './cropping';

test('a photo never leaves its frame, and what is seen there is what is kept', () => {
  const wide = { width: 2000, height: 1000 };
  const square = { width: 300, height: 300 };
  const cases: [Partial<Spot>, [x: number, y: number, width: number, height: number]][] = [
    [{}, [500, 0, 1000, 1000]],
    // Pulled to the right, more of its left side shows, up to the edge.
    [{ x: 60, y: 80 }, [300, 0, 1000, 1000]],
    [{ x: 900 }, [0, 0, 1000, 1000]],
    [{ scale: 2, y: -900 }, [750, 500, 500, 500]],
    [{ scale: 0.2 }, [500, 0, 1000, 1000]],
  ];
  for (const [spot, [x, y, width, height]] of cases) {
    const seen = seenIn(wide, square, within(wide, square, { ...home, ...spot }));
    assert.deepEqual(seen, { x, y, width, height }, JSON.stringify(spot));
  }
});

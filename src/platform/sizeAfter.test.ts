import assert from 'node:assert/strict';
import { test } from 'node:test';
import { sizeAfter } from './sizeAfter';

test('a photo gets smaller only as far as it must, and keeps its shape', () => {
  const area = 2560 * 1920;
  const cases = [
    ['a camera photo', { area }, [4032, 3024], [2560, 1920]],
    ['a screenshot', { area }, [1440, 3200], [1440, 3200]],
    ['a long page', { area }, [1080, 12_000], [665, 7390]],
    ['a cut part', { longest: 1920 }, [3000, 1500], [1920, 960]],
    ['a small one', { longest: 1920, area }, [640, 480], [640, 480]],
  ] as const;
  for (const [what, edit, [width, height], [across, down]] of cases) {
    assert.deepEqual(sizeAfter(edit, width, height), { width: across, height: down }, what);
  }
});

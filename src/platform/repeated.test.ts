import assert from 'node:assert/strict';
import { mock, test } from 'node:test';
import { wasRepeated } from './repeated';

test('a request that began late may have been sent twice, however slow its answer', () => {
  const cases: [begins: number, answer: number, expected: boolean][] = [
    [2, 120, false],
    [20, 120, false],
    [60, 120, true],
    // A busy service was quick to lose its line, and slow to answer.
    [180, 560, true],
    [60, 5000, true],
  ];
  for (const [begins, answer, expected] of cases) {
    const times = { startTime: 1000, connectStart: 1000, requestStart: 1000 + begins };
    const entry = { ...times, responseStart: 1000 + begins + answer } as PerformanceResourceTiming;
    mock.method(performance, 'getEntriesByName', () => [entry]);
    assert.equal(wasRepeated('', 1000), expected, `${begins} ms, then ${answer} ms`);
    assert.equal(wasRepeated('', 1001), false, 'one from before');
  }
});

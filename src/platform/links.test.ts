import assert from 'node:assert/strict';
import { test } from 'node:test';
import { safeLink } from './links';

const cases: [string, string | null][] = [
  ['https://example.com/a?b=c#d', 'https://example.com/a?b=c#d'],
  ['mailto:moi@example.com', 'mailto:moi@example.com'],
  ['market://details?id=app.rozider', 'market://details?id=app.rozider'],
  ['javascript:alert(1)', null],
  [' JavaScript:alert(1)', null],
  ['java\nscript:alert(1)', null],
  ['data:text/html,<script>alert(1)</script>', null],
  ['file:///etc/passwd', null],
  ['intent://x#Intent;scheme=http;end', null],
  ['example', null],
];

for (const [address, opened] of cases) {
  test(`${JSON.stringify(address)} ${opened ? 'opens' : 'does not open'}`, () => {
    assert.equal(safeLink(address), opened);
  });
}

import { readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';

let map: SourceMap | undefined;

/** A fault with its places in the sources: where it happened, and what of the app led there. */
export function traced(fault: string, bundle: string): string {
  map ??= new SourceMap(JSON.parse(readFileSync(`${bundle}.map`, 'utf8')));
  const lines = fault.split('\n').map((line) =>
    line.replace(/\(?[^\s(]+\.js:(\d+):(\d+)\)?/, (all, row, column) => {
      const place = map!.findEntry(row - 1, column - 1);
      if (!('originalSource' in place)) return all;
      return `${place.originalSource.slice(1)}:${place.originalLine + 1}`;
    }),
  );
  return lines.filter((line, place) => place < 4 || line.includes(' src/')).join('\n');
}

import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';

/** All files below a folder, in the same order everywhere; of a file, the file. */
export function filesIn(path) {
  if (statSync(path).isFile()) return [path];
  return readdirSync(path)
    .sort()
    .flatMap((name) => filesIn(join(path, name)));
}

import { buildPages } from './build.mjs';
import { installPackages } from './setup.mjs';

installPackages();
const { passed, output } = await buildPages();
if (!passed) {
  console.error(output);
  process.exit(1);
}
// From here on Node.js reads TypeScript.
await import('tsx');
await import('../service/main.ts');

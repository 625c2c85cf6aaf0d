import { execSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';

/** Installs the packages when they are missing or older than the lock file. */
export function installPackages() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19)) {
    console.error(`Rozider needs Node.js 20.19 or later; this is ${process.version}.`);
    process.exit(1);
  }
  if (changed('node_modules/.package-lock.json') >= changed('package-lock.json')) return;
  console.log('Installing the packages…');
  const install = existsSync('node_modules') ? 'install --no-save' : 'ci';
  execSync(`npm ${install} --include=dev --loglevel=error`, { stdio: 'inherit' });
}

function changed(file) {
  return statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? 0;
}

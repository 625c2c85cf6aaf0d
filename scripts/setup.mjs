import { execSync, spawnSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';
import { delimiter, join } from 'node:path';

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

const commands = [
  // Without the browser's own windows it takes a quarter less of the machine.
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome.exe',
];
const otherPlaces = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:/Program Files/Google/Chrome/Application/chrome.exe',
];

/** The browser for the journeys: the one of the setting CHROMIUM_PATH, or one that is installed. */
export function findChromium() {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH;
  const folders = (process.env.PATH ?? '').split(delimiter);
  return [
    ...folders.flatMap((folder) => commands.map((name) => join(folder, name))),
    ...otherPlaces,
  ].find(existsSync);
}

/** Installs Debian's packages where it may; anywhere else a line says what to do. */
export function installChromium() {
  const mayInstall = existsSync('/etc/debian_version') && process.getuid?.() === 0;
  const hasEmoji = existsSync('/usr/share/fonts/truetype/noto/NotoColorEmoji.ttf');
  if (mayInstall && !(findChromium() && hasEmoji)) {
    console.log('Installing Chromium and a font with emoji…');
    const packages = 'chromium-headless-shell fonts-noto-color-emoji';
    const install = `apt-get install -y --no-install-recommends ${packages}`;
    spawnSync(`apt-get update -qq && ${install}`, {
      shell: true,
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    });
  }
  if (findChromium()) return;
  console.error('The journeys need a browser: install Chromium or Chrome, or set CHROMIUM_PATH.');
  process.exit(1);
}

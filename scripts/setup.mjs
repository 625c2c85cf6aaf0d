import { execSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { run } from './run.mjs';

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
  return process.env.CHROMIUM_PATH || onPath(commands) || otherPlaces.find(existsSync);
}

function onPath(names) {
  const folders = (process.env.PATH ?? '').split(delimiter);
  return folders.flatMap((folder) => names.map((name) => join(folder, name))).find(existsSync);
}

/** What journeys walk with; false without a browser. Anywhere else than on Debian a line says what to do. */
export async function installTools() {
  const hasEmoji = existsSync('/usr/share/fonts/truetype/noto/NotoColorEmoji.ttf');
  if (!(findChromium() && hasEmoji)) {
    await install(
      'Chromium and a font with emoji',
      'chromium-headless-shell fonts-noto-color-emoji',
    );
  }
  if (!findChromium()) {
    console.error('Journeys need a browser: install Chromium or Chrome, or set CHROMIUM_PATH.');
    return false;
  }
  if (onPath(['janus'])) return true;
  // The tests start it themselves.
  await install(
    'Janus, a media server',
    'janus',
    'systemctl disable --now janus 2>/dev/null || true',
  );
  if (!onPath(['janus'])) console.log('Without Janus, lives through a media server are left out.');
  return true;
}

/** Debian's packages, where it may. */
async function install(what, packages, then = 'true') {
  if (!existsSync('/etc/debian_version') || process.getuid?.() !== 0) return;
  console.log(`Installing ${what}…`);
  const get = `apt-get install -y --no-install-recommends ${packages}`;
  const { passed, output } = await run(`apt-get update -qq && ${get} && (${then})`, {
    DEBIAN_FRONTEND: 'noninteractive',
  });
  if (!passed) console.error(output);
}

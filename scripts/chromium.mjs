import { execSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const names = [
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome.exe',
];
const elsewhere = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:/Program Files/Google/Chrome/Application/chrome.exe',
];

/** The browser for the journeys: the one of the setting CHROMIUM_PATH, or one that is installed. */
export function findChromium() {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH;
  const folders = (process.env.PATH ?? '').split(delimiter);
  return [
    ...folders.flatMap((folder) => names.map((name) => join(folder, name))),
    ...elsewhere,
  ].find(existsSync);
}

/** Debian's own packages serve, where they may be installed; anywhere else a line says what to do. */
export function installChromium() {
  const isDebian = existsSync('/etc/debian_version') && process.getuid?.() === 0;
  const hasEmoji = existsSync('/usr/share/fonts/truetype/noto/NotoColorEmoji.ttf');
  if (isDebian && !(findChromium() && hasEmoji)) {
    console.log('Installing Chromium and a font with emoji…');
    const install = 'apt-get install -y --no-install-recommends chromium fonts-noto-color-emoji';
    execSync(`apt-get update -qq && ${install}`, {
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    });
  }
  if (findChromium()) return;
  console.error('The journeys need a browser: install Chromium or Chrome, or set CHROMIUM_PATH.');
  process.exit(1);
}

import { defineConfig } from '@playwright/test';
import { phonePages } from './scripts/build.mjs';
import { findChromium } from './scripts/setup.mjs';
import type { Pages } from './tests/fixtures';

export default defineConfig<object, Pages>({
  testDir: 'tests',
  // Two runs at once keep their pictures apart.
  outputDir: `.cache/journeys/${(process.env.JOURNEYS ??= String(process.pid))}`,
  fullyParallel: true,
  workers: '75%',
  // Long journeys take their time on a busy machine.
  timeout: 150_000,
  expect: { timeout: 15_000 },
  globalTimeout: 45 * 60_000,
  // What passes only the second time is listed as flaky: a fault to find, but none of the change at hand.
  retries: 1,
  forbidOnly: !!process.env.CI,
  reporter: 'list',
  // Everything is walked on the phones' pieces; on the browser's own, the main roads and what differs.
  projects: [
    { name: 'phone', use: { pages: phonePages }, grepInvert: /@page/ },
    // What only a page has: addresses, a way back, a frame.
    { name: 'browser', use: { pages: 'dist' }, grep: /@browser|@page/ },
  ],
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    locale: 'fr-FR',
    timezoneId: 'Europe/Paris',
    permissions: ['camera', 'microphone'],
    screenshot: 'only-on-failure',
    // Pictures of every moment would cost a fifth of the time.
    trace: { mode: 'retain-on-failure', screenshots: false },
    launchOptions: {
      executablePath: findChromium(),
      args: [
        '--disable-background-networking',
        '--disable-component-update',
        '--disable-sync',
        '--no-first-run',
        '--use-fake-device-for-media-stream',
        '--use-fake-ui-for-media-stream',
      ],
    },
  },
});

import { defineConfig } from '@playwright/test';
import { phonePages } from './scripts/build.mjs';
import { findChromium } from './scripts/setup.mjs';
import type { Pages } from './tests/fixtures';

export default defineConfig<object, Pages>({
  testDir: 'tests',
  // Two runs at once keep their pictures apart.
  outputDir: `.cache/journeys/${(process.env.JOURNEYS ??= String(process.pid))}`,
  fullyParallel: true,
  workers: '100%',
  // Long journeys take their time on a busy machine.
  timeout: 150_000,
  expect: { timeout: 30_000 },
  // One worker alone needs an hour for all journeys, and longer on a slow machine.
  globalTimeout: 3 * 60 * 60_000,
  // What passes only the second time is listed as flaky: a fault to find, but none of the change at hand.
  retries: 1,
  forbidOnly: !!process.env.CI,
  reporter: 'list',
  // Journeys walk on both kinds of pages, but for those about what only one of them has, and for what is
  // `@alike`: others walk through the same pieces of phones. The browser's have a service that says no more
  // than the real one: `@told` marks what needs more.
  projects: [
    { name: 'phone', use: { pages: phonePages }, grepInvert: /@page|@alike/ },
    { name: 'browser', use: { pages: 'dist', isPlain: true }, grepInvert: /@phone|@told/ },
  ],
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    locale: 'fr-FR',
    timezoneId: 'Europe/Paris',
    permissions: ['camera', 'microphone'],
    screenshot: 'only-on-failure',
    // Noting down every step costs a fifth of the time: only what has failed is noted, as it is tried again.
    trace: 'on-first-retry',
    launchOptions: {
      executablePath: findChromium(),
      args: [
        // Pages live for seconds: to make their scripts faster takes longer than it saves.
        '--js-flags=--no-opt --no-maglev',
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

import type { Page } from '@playwright/test';

/** As when the member turns to another app, and back. */
export async function show(page: Page, front: boolean) {
  await page.evaluate(
    (state) => {
      Object.defineProperty(document, 'visibilityState', { configurable: true, get: () => state });
      document.dispatchEvent(new Event('visibilitychange'));
    },
    front ? 'visible' : 'hidden',
  );
}

import type { Page } from '@playwright/test';
import { expect } from '@playwright/test';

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

/** Opens a screen as the menus, profiles and notifications that lead to it do; on the phones' pieces. */
export async function open(page: Page, name: string, params?: object): Promise<void> {
  await expect(page.getByRole('tab', { name: 'Mon menu' })).toBeVisible();
  await page.evaluate(
    ([name, params]) => {
      const { pushScreen } = globalThis.__rozider as { pushScreen: (...way: unknown[]) => void };
      pushScreen(name, params);
    },
    [name, params] as const,
  );
}

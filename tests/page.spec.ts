import { expect, test } from './fixtures';

const grounds = [
  { theme: 'white', at: '12:00', ground: 'rgb(255, 255, 255)' },
  { theme: 'colored', at: '12:00', ground: 'rgb(14, 0, 20)' },
  { theme: 'auto', at: '19:59', ground: 'rgb(255, 255, 255)' },
  { theme: 'auto', at: '20:00', ground: 'rgb(20, 24, 29)' },
  { theme: 'auto', at: '07:59', ground: 'rgb(20, 24, 29)' },
];

for (const { theme, at, ground } of grounds) {
  test(`before the app starts, theme ${theme} at ${at} has its ground @page`, async ({ page }) => {
    await page.clock.setFixedTime(`2026-03-02T${at}:00+01:00`);
    await page.goto('/');
    await page.evaluate((chosen) => (localStorage.theme = chosen), theme);
    // The app itself, which has a ground of its own for visitors, never starts.
    await page.route('**/*.js', () => {});
    await page.reload({ waitUntil: 'commit' });
    await expect(page.locator('body')).toHaveCSS('background-color', ground);
  });
}

test('on a wide screen the app runs in a frame of a phone’s size @page', async ({ page }) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  await page.goto('/');
  await expect(page.frameLocator('iframe').locator('#root')).toHaveCSS('width', '430px');
  await expect(page.locator('#root')).toHaveCount(0);
});

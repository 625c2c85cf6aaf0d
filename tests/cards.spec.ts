import type { Page } from '@playwright/test';
import { expect, signIn, test } from './fixtures';
import { open, show } from './front';

/** Opens the game on all phones and lets them find each other. */
async function meet(phones: Page[], game: string) {
  await Promise.all(phones.map((phone) => open(phone, game)));
  const find = phones.map((phone) => phone.getByRole('button', { name: 'Trouver une partie' }));
  await Promise.all(find.map((button) => button.waitFor()));
  await Promise.all(find.map((button) => button.tap()));
  await Promise.all(phones.map((phone) => handOf(phone).waitFor({ timeout: 40_000 })));
}

const handOf = (phone: Page) => phone.getByRole('group', { name: 'Ta main' });
const seats = (phone: Page) => phone.getByRole('group', { name: /, \d+ cartes?/ });

test('two members play Uno, a third one watches, and who is away for good has lost', async ({
  page,
  member,
  service,
}) => {
  await service.switch({ pace: 0.1 });
  await signIn(page, 'camille');
  const hugo = await member('hugo');
  await meet([page, hugo], 'Uno');
  const nora = await member('nora');
  await open(nora, 'Uno');
  await nora.getByRole('button', { name: 'Regarder' }).tap();
  await nora.getByRole('button', { name: 'Regarder' }).last().tap();
  await expect(nora.getByText('Tu regardes la partie')).toBeVisible();
  await expect(page.getByRole('img', { name: '1 spectateur' })).toBeVisible();

  // Whoever begins draws, the other one plays anything.
  const [first, second] = (await page.getByText("C'est à ton tour !").isVisible())
    ? [page, hugo]
    : [hugo, page];
  await expect(second.getByRole('button', { name: 'Piocher' })).toBeDisabled();
  await first.getByRole('button', { name: 'Piocher' }).tap();
  await expect(seats(first).filter({ hasText: '8' })).toHaveCount(1);
  const card = handOf(second)
    .getByRole('button', { name: /^\d|^\+2/ })
    .first();
  const name = await card.getAttribute('aria-label');
  await card.tap();
  for (const phone of [page, hugo, nora]) {
    await expect(phone.getByRole('img', { name: `Dernière carte : ${name}` })).toBeVisible();
  }

  // A moment elsewhere loses nothing.
  await show(first, false);
  await show(first, true);
  await expect(first.getByRole('img', { name: `Dernière carte : ${name}` })).toBeVisible();
  await second.getByRole('button', { name: 'Fermer' }).tap();
  await second.getByRole('button', { name: 'Quitter' }).tap();
  await expect(first.getByText('Tu as gagné !')).toBeVisible({ timeout: 25_000 });
  await expect(nora.getByText('La partie est terminée')).toBeVisible();
});

test('two members play President to its end, and go on with an exchange of cards', async ({
  page,
  member,
  service,
}) => {
  await service.switch({ pace: 0.1 });
  await signIn(page, 'camille');
  const hugo = await member('hugo');
  const phones = [page, hugo];
  await meet(phones, 'President');
  const again = page.getByRole('button', { name: 'Rejouer ensemble' });
  await expect
    .poll(
      async () => {
        for (const phone of phones) await playAnything(phone);
        return again.isVisible();
      },
      { timeout: 60_000, intervals: [50] },
    )
    .toBe(true);

  await again.tap();
  await expect(hugo.getByText('1 veut rejouer')).toBeVisible();
  await hugo.getByRole('button', { name: 'Rejouer ensemble' }).tap();
  for (const phone of phones) {
    const exchange = phone.getByRole('dialog').filter({ hasText: 'donne à' });
    await expect(exchange).toContainText('Président');
    await expect(exchange.getByRole('img', { name: /^3 de/ }).first()).toBeVisible();
  }
});

/** The largest set that can be played, or nothing. */
async function playAnything(phone: Page) {
  const choices = [
    phone.getByRole('button', { name: /^Jouer \d/ }).last(),
    handOf(phone).getByRole('button', { disabled: false }).first(),
    phone.getByRole('button', { name: 'Passer' }),
  ];
  for (const choice of choices) {
    // The turn may be over meanwhile.
    if (await choice.isVisible()) return choice.tap({ timeout: 1000 }).catch(() => undefined);
  }
}

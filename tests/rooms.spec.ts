import type { Page } from '@playwright/test';
import { expect, saysSoon, signIn, tapOnceStill, test } from './fixtures';
import { launch, open, show } from './front';

test('three members play Memo: one leaves, the others go on until somebody has won', async ({
  page,
  member,
  service,
}) => {
  await service.switch({ pace: 0.5, company: false });
  const shown = coloursShown(page);
  await signIn(page, 'camille');
  const [hugo, nora] = [await member('hugo'), await member('nora')];
  const phones = [page, hugo, nora];
  await Promise.all(phones.map((phone) => openGame(phone, 'Memo')));
  const find = phones.map((phone) => phone.getByRole('button', { name: 'Trouver une partie' }));
  await Promise.all(find.map((button) => button.waitFor()));
  const starts = saysSoon(page, 'La partie commence dans');
  await Promise.all(find.map((button) => button.tap()));
  await starts;
  await expect(page.getByText('nora', { exact: true })).toBeVisible();

  await Promise.all(phones.map((phone) => phone.getByText('À toi !').waitFor({ timeout: 40_000 })));
  await Promise.all(phones.map((phone) => phone.getByRole('button', { name: shown[0] }).tap()));
  await expect(page.getByText('Manche 2')).toBeVisible();
  await nora.getByRole('button', { name: 'Fermer' }).tap();
  await nora.getByRole('button', { name: 'Quitter' }).tap();

  // Back from another app, he goes on where he was.
  await show(hugo, false);
  await show(hugo, true);
  await expect(hugo.getByText('Manche 2')).toBeVisible();
  await page.getByText('À toi !').waitFor();
  const wrong = colours.find((colour) => colour !== shown[0]);
  await page.getByRole('button', { name: wrong }).tap();
  for (const phone of [page, hugo]) await expect(phone.getByText('hugo a gagné')).toBeVisible();
  await expect(page.getByText('Tu as perdu !')).toBeVisible();
  await expect(hugo.getByText('Tu as gagné !')).toBeVisible();
  await expect(hugo.getByRole('group', { name: 'Moi' })).toContainText('Victoires : 1');

  await hugo.getByRole('button', { name: "Revenir à l'accueil" }).tap();
  await expect(hugo.getByRole('button', { name: /hugo/ })).toContainText('Victoires : 1');
  // Who gave up waits before they meet strangers again.
  await nora.getByRole('button', { name: 'Memo' }).tap();
  await nora.getByRole('button', { name: 'Trouver une partie' }).tap();
  await expect(nora.getByText('Tu ne peux plus jouer pendant un certain temps')).toBeVisible();
});

const colours = ['Jaune', 'Bleu', 'Rouge', 'Vert'];

/** The colours that light up on a phone, however short: they grow with each round. */
function coloursShown(phone: Page): string[] {
  const shown: string[] = [];
  phone.on('websocket', (line) =>
    line.on('framereceived', ({ payload }) => {
      const [, suite] = /MEMO_SERVER_NEXT_ROUND.*"suite":\[([\d,]+)\]/.exec(String(payload)) ?? [];
      suite?.split(',').forEach((pad, place) => (shown[place] = colours[Number(pad) - 1]!));
    }),
  );
  return shown;
}

async function openGame(phone: Page, name: string) {
  await phone.getByRole('tab', { name: 'Jeux' }).last().tap();
  await phone.getByRole('button', { name }).tap();
}

test('friends play Baccalauréat: who was away for a moment judges the words all the same', async ({
  page,
  member,
}) => {
  await signIn(page, 'camille');
  const hugo = await member('hugo');
  await expect(hugo.getByRole('tab', { name: 'Jeux' })).toBeVisible();
  await open(page, 'Baccalaureat');
  await page.getByRole('button', { name: 'Lancer une invitation' }).tap();
  await page.getByRole('button', { name: 'Inviter hugo' }).first().tap();
  await hugo.getByRole('button', { name: 'Accepter' }).tap();
  await launch(page, page.getByText('Manche 1/1'));

  await expect(hugo.getByText('Manche 1/1')).toBeVisible();
  const letter = await page.getByRole('img', { name: /^Lettre / }).getAttribute('aria-label');
  const word = `${letter!.at(-1)}abada`;
  const stop = page.getByRole('button', { name: 'STOP' });
  await stop.tap();
  await expect(page.getByText('Complète les 5 catégories')).toBeVisible();
  await show(hugo, false);
  for (let left = 5; left > 0; left -= 1) {
    const empty = page.getByRole('button').filter({ hasText: '...' });
    await expect(empty).toHaveCount(left);
    await empty.first().tap();
    await page.getByLabel('Entre ton mot').fill(word);
    await tapOnceStill(page.getByRole('button', { name: 'Valider' }));
  }
  await stop.tap();
  await expect(page.getByText('camille a appuyé sur STOP')).toBeVisible();
  await show(hugo, true);

  const accept = hugo.getByRole('button', { name: `Valider le mot ${word}` });
  for (let left = 5; left > 0; left -= 1) {
    await expect(accept).toHaveCount(left);
    await accept.first().tap();
  }
  for (const phone of [page, hugo]) {
    await expect(phone.getByText('Points pour la manche : 5')).toBeVisible();
  }
});

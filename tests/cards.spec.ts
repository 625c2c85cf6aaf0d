import type { Page } from '@playwright/test';
import { doubleTap, expect, saysSoon, signIn, tapOnceStill, test } from './fixtures';
import { meet, open, show, takeTime } from './front';

const handOf = (phone: Page) => phone.getByRole('group', { name: 'Ta main' });
const seats = (phone: Page) => phone.getByRole('group', { name: /, \d+ cartes?/ });

test('two members play Uno, a third one watches, and who is away for good has lost', async ({
  page,
  member,
  service,
}) => {
  await service.switch({ pace: 0.1, company: false });
  await signIn(page, 'camille');
  const [hugo, nora] = [await member('hugo'), await member('nora')];
  await meet([page, hugo], 'Uno', handOf);
  await takeTime([page, hugo, nora]);
  await open(nora, 'Uno');
  await nora.getByRole('button', { name: 'Regarder' }).tap();
  await tapOnceStill(nora.getByRole('button', { name: 'Regarder' }).last());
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

  // Neither a moment elsewhere nor a page that is loaded anew loses anything.
  await show(first, false);
  await show(first, true);
  await expect(first.getByRole('img', { name: `Dernière carte : ${name}` })).toBeVisible();
  for (const phone of [page, hugo]) phone.once('dialog', (question) => void question.accept());
  await Promise.all([page.reload(), hugo.reload(), nora.reload()]);
  for (const phone of [page, hugo, nora]) {
    await expect(phone.getByRole('img', { name: `Dernière carte : ${name}` })).toBeVisible();
  }
  // Who leaves before their line is back can't say so.
  await expect(first.getByRole('button', { name: 'Piocher' })).toBeEnabled();
  await second.getByRole('button', { name: 'Fermer' }).tap();
  await second.getByRole('button', { name: 'Quitter' }).tap();
  await expect(first.getByText('Tu as gagné !')).toBeVisible();
  await expect(nora.getByText('La partie est terminée')).toBeVisible();
});

test('two members play President, and go on with an exchange of cards', async ({
  page,
  member,
  service,
}) => {
  await service.switch({ pace: 0.1, company: false });
  await signIn(page, 'camille');
  const hugo = await member('hugo');
  const phones = [page, hugo];
  const opened = Promise.race(
    phones.map((phone) => phone.waitForResponse(/presidentActions/, { timeout: 60_000 })),
  );
  const begins = saysSoon(page, /commence la partie$/);
  await meet(phones, 'President', handOf);
  await begins;
  const isFirst = await page.getByRole('button', { name: 'Passer' }).isVisible();
  const [first, second] = isFirst ? [page, hugo] : [hugo, page];
  const card = second.getByRole('img', { name: /^Dernière carte/ }).first();
  await expect
    .poll(async () => {
      await lead(first);
      return card.isVisible();
    })
    .toBe(true);

  // The last card of a long party
  const { partyID } = (await (await opened).json()) as { partyID: number };
  const winners = await Promise.all(
    phones.map((phone) => phone.evaluate(() => localStorage.getItem('idUser'))),
  );
  const playersInfos = winners.map((idUser) => ({ idUser, cards: [] }));
  const partyInfos = { playersInfos, winners, isEndParty: true };
  const last = { type: 'play', partyID, idUser: winners[0], partyInfos };
  await service.emit('PRESIDENT_user_play', last);
  await expect(page.getByText('Tu as gagné !')).toBeVisible();
  await expect(hugo.getByText('Tu as perdu !')).toBeVisible();

  // Who looks at another app after the party goes on hearing the others.
  await show(hugo, false);
  await page.getByRole('button', { name: 'Rejouer ensemble' }).tap();
  await expect(hugo.getByText('1 veut rejouer')).toBeVisible();
  await show(hugo, true);
  await hugo.getByRole('button', { name: 'Rejouer ensemble' }).tap();
  await Promise.all(
    phones.map(async (phone) => {
      const exchange = phone.getByRole('dialog').filter({ hasText: 'donne à' });
      await expect(exchange.getByRole('img', { name: / de |Joker/ })).toHaveCount(2);
    }),
  );
});

/** A card, by a hasty finger, or the largest set of its kind. */
async function lead(phone: Page) {
  const sets = phone.getByRole('button', { name: /^Jouer \d/ });
  const cards = handOf(phone).getByRole('button', { disabled: false });
  if (await sets.count()) await sets.last().tap();
  else if (await cards.count()) await doubleTap(cards.first());
}

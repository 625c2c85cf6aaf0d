import type { Page } from '@playwright/test';
import { expect, signIn, test } from './fixtures';
import { playOn, show } from './front';

test('in the weekly quiz, who has given ten wrong answers watches on until one is left', async ({
  page,
  member,
  service,
}) => {
  await service.switch({ pace: 0.1, events: { dezarodader: true } });
  await signIn(page, 'camille');
  const hugo = await member('hugo');
  const opened = page.waitForResponse(/dezarodaderActions/);
  for (const phone of [page, hugo]) await button(phone, 'DezarODader').tap();
  const { dataQuestions } = (await (await opened).json()) as { dataQuestions: Question[] };
  for (const phone of [page, hugo]) await button(phone, 'Je participe ! · 20 Doro').tap();
  await expect(page.getByText(/Début dans \d+s/)).toBeVisible();

  async function answer(phone: Page, at: number, isRight: boolean) {
    const question = dataQuestions[at]!;
    const good = Number(question.goodAnswer);
    await expect(phone.getByText(`Question ${at + 1}`, { exact: true })).toBeVisible();
    await button(phone, question[`answer${isRight ? good : (good % 4) + 1}`]!).tap();
  }
  for (let at = 0; at < 10; at += 1) {
    await answer(hugo, at, false);
    if (at === 0) await expect(hugo.getByText('9 chances restantes')).toBeVisible();
    await answer(page, at, true);
  }
  await expect(hugo.getByText('Mauvaise réponse, tu finis à la 3e place !')).toBeVisible();
  await button(hugo, 'Compris').tap();
  await expect(hugo.getByText('Hors jeu (3e place)')).toBeVisible();

  // The right answer is shown for long enough to be seen.
  await service.switch({ pace: 1 });
  await answer(page, 10, true);
  const { goodAnswer, ...next } = dataQuestions[10]!;
  await expect(button(hugo, `${next[`answer${goodAnswer}`]}, Bonne réponse`)).toBeVisible();
  await answer(page, 11, true);
  await expect(page.getByText('Tu finis à la 1re place !')).toBeVisible();
  await button(page, 'Compris').tap();
  await expect(page.getByText(/^Tu as gagné le grade Detective/)).toBeVisible();
  for (const phone of [page, hugo]) {
    await expect(button(phone, /^#1.*camille/)).toBeVisible();
    await expect(button(phone, /^#3.*hugo/)).toBeVisible();
  }
});

test('in the evening everybody names the songs, also who was away for one of them', async ({
  page,
  member,
  service,
}) => {
  await service.switch({ pace: 0.2, events: { blindTest: true } });
  await signIn(page, 'camille');
  const hugo = await member('hugo');
  for (const phone of [page, hugo]) {
    await phone.getByRole('tab', { name: 'Jeux' }).tap();
    await button(phone, /^Blind Test, En cours/).tap();
  }
  await expect(page.getByText('1 / 5')).toBeVisible();
  const right = button(page, 'On rentre à pied, Bonne réponse').waitFor();
  await button(page, 'On rentre à pied').tap();
  await right;

  await show(hugo, false);
  await expect(page.getByText('2 / 5')).toBeVisible();
  await show(hugo, true);
  await expect(hugo.getByText(/^[2-5] \/ 5$/)).toBeVisible();
  await expect(hugo.getByText('Reconnexion en cours...')).toBeHidden();

  await Promise.all([page, hugo].map(playOn));
  for (const phone of [page, hugo]) {
    await expect(phone.getByText(/^Tu finis \d+r?e, /)).toBeVisible();
  }
  await button(page, 'Quitter').tap();
  await expect(page.getByRole('tab', { name: 'Jeux' })).toBeVisible();
});

type Question = Record<string, string> & { goodAnswer: string };

const button = (phone: Page, name: string | RegExp) =>
  phone.getByRole('button', { name, exact: typeof name === 'string' });

import type { Page } from '@playwright/test';
import { expect, hold, risen, scrolledTo, signIn, test } from './fixtures';
import { open } from './front';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const path = '/app/admin/utils/reports.php?updateReport';

test('a member reports a poll: staff delete it and warn its author, and both are told', async ({
  page,
  member,
  service,
}) => {
  const poll = "Le meilleur goûter d'enfance, débat définitif";
  const gabin = await member('gabin_off');
  const options = await hold((await scrolledTo(gabin, poll)).getByText(poll), 'Contenu');
  await options.getByText('Signaler').tap();
  await button(gabin, 'Insulte').tap();
  await expect(gabin.getByText('Merci pour ton signalement')).toBeVisible();

  await signIn(page, 'nora');
  await open(page, 'Reports');
  await expect(page.getByText('gabin_off a signalé le sondage 2')).toBeVisible();
  await button(page, 'Traiter').first().tap();
  const sheet = await risen(page, 'Traiter le signalement');
  // The poll is deleted, but the report isn't settled: the second try does the rest.
  await service.fault(path, 'garble', { times: 1 });
  const warn = sheet.getByText('Supprimer le sondage et avertir');
  await warn.tap();
  await expect(page.getByText("Une erreur s'est produite")).toBeVisible();
  await warn.tap();
  const warning = await risen(page, 'Avertir ilyes.bnz_93 (ID : 107)');
  await warning.getByText('Contenu inapproprié').tap();
  await expect(page.getByText('dispose désormais de 1 avertissement')).toBeVisible();
  await button(page, 'Retour').tap();
  await expect(page.getByText('gabin_off a signalé le sondage 2')).toHaveCount(0);

  await button(gabin, 'Retour').tap();
  await gabin.reload();
  await open(gabin, 'MessagesContent', { idElseUser: '1', pseudoElseUser: 'rozider' });
  await expect(gabin.getByText('nous avons fait le nécessaire')).toBeVisible();
  const ilyes = await member('ilyes.bnz_93');
  await ilyes.getByRole('tab', { name: 'Mon menu' }).tap();
  await expect(button(ilyes, '1/3 avertissements')).toBeVisible();
  await open(ilyes, 'windowContent', { type: 'poll', id: '2' });
  await expect(ilyes.getByText('Impossible d’afficher ce contenu')).toBeVisible();
});

/** Each list, with a button that decides its first case, and what staff read then. */
const lists = [
  ['Reports', 'Supprimer', 'Signalement supprimé'],
  ['ContentsSuspicious', 'Accepter', 'Contenu accepté, il apparaît désormais dans le fil'],
  ['QuizzReports', 'Supprimer le signalement', 'Signalement supprimé'],
  ['QuizzPending', 'Accepter', 'La question a été intégrée aux quizz'],
] as const;

test('staff decide a case of each list, once', async ({ page, service }) => {
  await signIn(page, 'nora');
  for (const [screen, decision, done] of lists) {
    await open(page, screen);
    await button(page, decision).first().tap();
    await expect(page.getByText(done)).toBeVisible();
    await expect(page.getByText(done)).toBeHidden();
    await button(page, 'Retour').tap();
  }
  await service.change('nora', { staff: 0 });
  const { idUser, token } = await (
    await page.request.post('/app/auth/login.php', {
      form: { username: 'nora', password: 'rozider-1' },
    })
  ).json();
  const form = { idUserSession: idUser, token, loadMainPage: 1 };
  for (const asked of ['/app/admin/utils/reports.php', '/app/admin/contents/contents.php']) {
    const reply = await page.request.post(asked, { form });
    expect(await reply.json()).toMatchObject({ statusCode: 403 });
  }
});

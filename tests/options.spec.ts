import type { Locator, Page } from '@playwright/test';
import { expect, hold, risen, scrolledTo, signIn, test } from './fixtures';
import { open } from './front';

const poll = "Le meilleur goûter d'enfance, débat définitif";
const ownPoll = 'Tu rends un vocal de 4 minutes';

test('a member keeps a poll, hides its author and deletes a poll of their own', async ({
  page,
}) => {
  await signIn(page, 'camille');
  await (await optionsOf(page, poll)).getByText('Ajouter aux favoris').tap();
  await expect(page.getByText('Ajouté à tes favoris')).toBeVisible();

  const options = await optionsOf(page, poll);
  await expect(options.getByText('Retirer des favoris')).toBeVisible();
  await options.getByText('Masquer les contenus de ilyes.bnz_93').tap();
  const hiding = await risen(page, 'Masquer les contenus de ilyes.bnz_93');
  await hiding.getByRole('button', { name: 'Masquer ses contenus' }).tap();
  await expect(page.getByText(poll)).toBeHidden();
  // What they have kept stays theirs.
  await open(page, 'Favorites');
  await page.getByRole('tab', { name: 'Contenus' }).tap();
  await expect(page.getByText(poll)).toBeVisible();
  await page.getByRole('button', { name: 'Retour' }).tap();

  await (await optionsOf(page, ownPoll)).getByText('Supprimer').tap();
  const deletion = await risen(page, 'Supprimer ce sondage');
  await deletion.getByRole('button', { name: 'Supprimer' }).tap();
  await expect(page.getByText('Ce sondage a bien été supprimé')).toBeVisible();
  await expect(page.getByText(ownPoll)).toBeHidden();
});

test('a poll is shown on to others until the member takes their repost back', async ({
  page,
  member,
  service,
}) => {
  await signIn(page, 'camille');
  const counter = page
    .getByRole('article')
    .filter({ hasText: poll })
    .getByLabel(/reposts$/);
  await expect(counter).toHaveAccessibleName('33 reposts');
  await service.fault('/app/contents/contentRepost.php', 'lose', { times: 1 });
  await counter.tap();
  await (await risen(page, 'Reposter')).getByRole('button', { name: 'Reposter' }).first().tap();
  await expect(counter).toHaveAccessibleName('34 reposts');

  const hugo = await member('hugo');
  const shown = hugo.getByRole('article').filter({ hasText: poll });
  await expect(shown).toContainText('camille🔁 a reposté ce sondage');

  await counter.tap();
  await (await risen(page, 'Reposter')).getByText('Supprimer mon repost').tap();
  const deletion = await risen(page, 'Supprimer mon repost');
  await deletion.getByRole('button', { name: 'Supprimer' }).tap();
  await expect(counter).toHaveAccessibleName('33 reposts');
});

test('a sheet stays while its request runs and when it is refused, then closes once', async ({
  page,
  service,
}) => {
  await signIn(page, 'camille');
  const touchBeside = () => page.touchscreen.tap(195, 60);
  // The second tap of a hurried finger changes nothing.
  await (await optionsOf(page, ownPoll)).getByText('Modifier la confidentialité').dblclick();
  const sheet = await risen(page, 'Confidentialité');

  await service.fault('/app/contents/contentActions.php', 'refuse', { times: 1, ms: 1000 });
  await sheet.getByRole('radio', { name: 'Privé' }).tap();
  await expect(sheet.getByRole('progressbar')).toBeVisible();
  await touchBeside();
  await expect(page.getByText('Refusé pour voir')).toBeVisible();
  await expect(sheet).toBeVisible();

  // On a line that hangs it can be left after a while.
  await service.hold('/app/contents/contentActions.php');
  await sheet.getByRole('radio', { name: 'Privé' }).tap();
  await expect(async () => {
    await touchBeside();
    await expect(sheet).toBeHidden({ timeout: 500 });
  }).toPass();

  await (await optionsOf(page, ownPoll)).getByText('Modifier la confidentialité').tap();
  await risen(page, 'Confidentialité');
  // What is told as failed may have arrived: whoever takes it back is heard.
  await service.fault('/app/contents/contentActions.php', 'lose', { times: 4 });
  await sheet.getByRole('radio', { name: 'Privé' }).tap();
  await expect(page.getByText("Une erreur s'est produite")).toBeVisible();
  await sheet.getByRole('radio', { name: 'Public' }).tap();
  await expect(sheet).toBeHidden();
  // Nothing but the sheet has gone, and the next one isn't closed with it.
  const options = await optionsOf(page, ownPoll);
  await touchBeside();
  await expect(options).toBeHidden();
});

/** A card that is held tells what can be done with it. */
async function optionsOf(page: Page, text: string): Promise<Locator> {
  return hold((await scrolledTo(page, text)).getByText(text), 'Contenu');
}

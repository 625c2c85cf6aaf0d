import type { Page } from '@playwright/test';
import { expect, record, risen, signIn, test } from './fixtures';
import { open } from './front';

const saving = '/app/users/userParams.php?type=multiple';

test('a profile is changed field by field, refused once and saved, and others see it @browser', async ({
  page,
  member,
  service,
}) => {
  await signIn(page, 'camille');
  await open(page, 'Profile', { id: '101' });
  await page.getByRole('button', { name: 'Modifier mon profil' }).tap();

  await choosePhoto(page, 'Photo de profil 2');
  await page.getByRole('textbox', { name: 'Nom', exact: true }).fill('Camille M.');
  await page.getByRole('textbox', { name: 'Bio' }).fill('Rando : finalement oui.');
  await page.getByRole('button', { name: 'Ville : Lyon' }).tap();
  await page.getByRole('searchbox', { name: 'Cherche ta ville' }).fill('gren');
  await page.getByRole('button', { name: 'Grenoble' }).tap();
  await record(page, 1200);
  await page.getByRole('button', { name: '18 avril 2003' }).tap();
  const birthdate = page.getByRole('textbox', { name: 'Date de naissance' });
  await birthdate.fill('31022003');
  await page.getByRole('textbox', { name: 'Instagram' }).fill('cam.lle');
  await page.getByRole('textbox', { name: 'Snapchat' }).fill('');
  await page.getByRole('button', { name: 'Couleur du nom' }).tap();
  await page.getByRole('radio', { name: 'Camille #0097a7' }).tap();
  await page.getByRole('button', { name: 'Confirmer' }).tap();
  await page.getByRole('button', { name: 'Contour' }).tap();
  await page.getByRole('button', { name: 'Aucun', exact: true }).tap();
  await page.getByRole('button', { name: 'Confirmer' }).tap();

  // A date that the calendar doesn't have isn't even sent.
  const save = page.getByRole('button', { name: 'Enregistrer', exact: true });
  await save.tap();
  await expect(page.getByText('Cette date n’existe pas')).toBeVisible();
  await birthdate.fill('14032003');

  await page.getByRole('textbox', { name: 'Bio' }).fill('a'.repeat(151));
  await save.tap();
  await expect(page.getByText('150 caractères au plus')).toBeVisible();
  await page.getByRole('textbox', { name: 'Bio' }).fill('Rando : finalement oui.');

  // Nor does a way back or a refusal lose anything.
  await service.fault(saving, 'refuse', { times: 1 });
  await page.getByRole('button', { name: 'Retour' }).last().tap();
  const question = await risen(page, 'Enregistrer tes changements ?');
  await question.getByRole('button', { name: 'Enregistrer' }).tap();
  await expect(page.getByText('Refusé pour voir')).toBeVisible();
  await save.tap();
  await expect(page.getByRole('heading', { name: 'Camille M.' })).toBeVisible();

  const hugo = await member('hugo');
  await open(hugo, 'Profile', { id: '101' });
  await expect(hugo.getByRole('heading', { name: 'Camille M.' })).toHaveCSS(
    'color',
    'rgb(0, 151, 167)',
  );
  await expect(hugo.getByText('Rando : finalement oui.')).toBeVisible();
  await expect(hugo.getByText('Grenoble')).toBeVisible();
});

async function choosePhoto(page: Page, place: string) {
  const choosing = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: place }).tap();
  const photo = await page.screenshot({ type: 'png' });
  await (await choosing).setFiles({ name: 'moi.png', mimeType: 'image/png', buffer: photo });
}

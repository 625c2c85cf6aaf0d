import { Phone } from '../service/phone';
import { expect, risen, signIn, test } from './fixtures';
import { answersLate, arrive, open } from './front';

const actions = '/app/events/missMisterActions.php';

test('a member runs for Miss: staff accept her, another member votes, and she sees who', async ({
  page,
  member,
  service,
}) => {
  await service.change('camille', { gigs: 5000 });
  await service.switch({ events: { davovidir: 1 } });
  await signIn(page, 'camille');
  const press = (name: string | RegExp, on = page) =>
    on.getByRole('button', { name, exact: true }).tap();
  await test.step('she applies', async () => {
    await open(page, 'MissMisterHome');
    await press('Me présenter');
    await press("C'est parti !");
    const choosing = page.waitForEvent('filechooser');
    await press('Changer de photo');
    await (await choosing).setFiles('assets/readme/home.png');
    await press('Confirmer');
    await expect(page.getByRole('button', { name: 'Confirmer' })).toBeHidden();
    // Refused, the new photo is still there to be sent again.
    const saving = '/app/users/userParams.php?type=profileImg';
    await service.fault(saving, 'refuse', { times: 1, error: 'Réessaie' });
    await press('Suivant');
    await expect(page.getByText('Réessaie')).toBeVisible();
    await press('Suivant');
    await expect(page.getByRole('textbox')).toBeVisible();
    const saved = await service.sent('/app/users/userParams.php');
    expect(saved.filter(({ type }) => type === 'profileImg')).toHaveLength(2);
    await expect(page.getByRole('button', { name: 'Suivant' })).toBeDisabled();
    await page.getByRole('textbox').fill('Je ris à mes propres blagues');
    await press('Suivant');
    await service.fault(`${actions}?action=participate`, 'refuse', {
      times: 1,
      error: 'Pas encore',
    });
    await press('Envoyer ma candidature');
    await expect(page.getByText('Pas encore')).toBeVisible();
    // The answer gets lost: she has applied all the same, and once.
    await service.fault(`${actions}?action=participate`, 'lose', { times: 1 });
    await press('Envoyer ma candidature');
    await expect(page.getByText('Candidature envoyée')).toBeVisible();
    await press('Compris');
    await expect(page.getByText('Ta candidature attend sa réponse')).toBeVisible();
  });

  await test.step('staff accept her', async () => {
    const nora = await member('nora');
    await open(nora, 'MissMisterRequest');
    const candidacy = nora.getByRole('button', { name: '@camille' }).locator('..');
    await expect(candidacy).toContainText('Je ris à mes propres blagues');
    await candidacy.getByRole('button', { name: 'Accepter' }).tap();
    await expect(nora.getByText('Demande accepté')).toBeVisible();
    await expect(candidacy).toHaveCount(0);
  });

  await test.step('another member votes', async () => {
    await service.switch({ events: { davovidir: 2 } });
    const hugo = await member('hugo');
    await open(hugo, 'MissMisterHome');
    await press('Voter', hugo);
    await press(/^Choisir ma Miss/, hugo);
    await press('Camille', hugo);
    const sheet = await risen(hugo, 'Miss Rozider');
    await service.fault(`${actions}?action=vote`, 'lose', { times: 1 });
    await sheet.getByRole('button', { name: 'Voter pour Camille' }).tap();
    await expect(hugo.getByText('Ton vote : Camille')).toBeVisible();
    await expect(hugo.getByRole('button', { name: /^Choisir mon Mister/ })).toBeVisible();
  });

  await test.step('she sees who', async () => {
    await service.switch({ events: { davovidir: 3 } });
    await press('Fermer');
    await open(page, 'MissMisterHome');
    await press('Voir les résultats du premier tour');
    await page.getByRole('tab', { name: 'Miss', exact: true }).tap();
    await expect(page.getByRole('button', { name: 'camille', exact: true })).toContainText(
      '1 vote ',
    );
    await press('Voir mes votes');
    await risen(page, 'Qui a voté pour toi ?');
    await expect(page.getByRole('button', { name: 'hugo', exact: true })).toHaveCount(0);
    await service.fault(`${actions}?action=buyDavovidirWeekVoteDiscover`, 'lose', { times: 1 });
    await press(/^Découvrir/);
    await expect(page.getByRole('button', { name: 'hugo', exact: true })).toBeVisible();
  });
});

test('the last minute of a phase runs out before the eyes of the members, up to the winners @alike', async ({
  page,
  member,
  service,
}) => {
  await service.switch({ events: { davovidir: 2, davovidirEnds: 40 } });
  await signIn(page, 'camille');
  await open(page, 'MissMisterHome');
  await expect(page.getByRole('timer')).toHaveText(/^Résultats dans \d+ secondes$/);
  // Long enough for a vote.
  await service.switch({ events: { davovidirEnds: 600 } });
  await page.getByRole('button', { name: 'Voter', exact: true }).tap();
  const counted = page.getByText(/^• \d+ votes$/).first();
  const before = Number(/\d+/.exec((await counted.textContent()) ?? '')![0]);

  const hugo = await member('hugo');
  await open(hugo, 'MissMisterCandidate', { type: 'F', isCandidate: 0 });
  await hugo.getByRole('button', { name: 'Awa', exact: true }).tap();
  await risen(hugo, 'Miss Rozider');
  await hugo.getByRole('button', { name: 'Voter pour Awa' }).tap();
  await expect(counted).toHaveText(`• ${before + 1} votes`);

  await service.switch({ events: { davovidirEnds: 3 } });
  await page.reload();
  await expect(page.getByText('DavovIdir - Finale')).toBeVisible();
  await expect(page.getByText('Touche ton favori')).toHaveCount(2);

  await service.switch({ events: { davovidir: 0 } });
  await page.reload();
  await expect(page.getByRole('button', { name: /^Voir le profil : / })).toHaveCount(2);
});

test('who isn’t taken for Miss may apply again at once @alike', async ({ page, service }) => {
  await service.switch({ events: { davovidir: 1 } });
  const { idUser } = await (await signIn(page, 'camille')).evaluate(() => ({ ...localStorage }));
  await open(page, 'MissMisterHome');
  const press = (name: string) => page.getByRole('button', { name, exact: true }).tap();
  for (const name of ['Me présenter', "C'est parti !", 'Suivant']) await press(name);
  await page.getByRole('textbox').fill('Je ris à mes propres blagues');
  await press('Suivant');
  // Just before, the page below has asked how they stand.
  const home = '**/missMisterShow.php';
  const answer = await answersLate(page, home, 1);
  const asked = page.waitForRequest(home);
  await arrive(page, 'receivePush', { notif_type: 'davovidir_accepted' });
  await asked;
  await press('Envoyer ma candidature');
  await expect(page.getByText('Candidature envoyée')).toBeVisible();
  answer();
  await press('Compris');
  await expect(page.getByText('Ta candidature attend sa réponse')).toBeVisible();
  const nora = await Phone.of('nora', service);
  const refusal = { action: 'setParticipation', idUser, status: 0 };
  await nora.ask('/app/admin/games_events/davovidirActions.php', refusal);
  nora.line.close();
  await arrive(page, 'receivePush', { notif_type: 'davovidir_refused' });
  await expect(page.getByRole('button', { name: 'Me présenter' })).toBeVisible();
});

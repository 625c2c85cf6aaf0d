import { doubleTap, expect, risen, signIn, test } from './fixtures';

const actions = '/app/games/quizzActions.php';

test('a daily quiz is played to its score, though an answer is lost, and a question reported', async ({
  page,
  service,
}) => {
  await signIn(page, 'camille');
  const press = (name: string) => page.getByRole('button', { name, exact: true }).tap();
  await page.getByRole('tab', { name: 'Jeux' }).tap();
  await press('VQuizz');
  await expect(page.getByText('5 parties restantes')).toBeVisible();
  // A hasty thumb chooses no category yet.
  await doubleTap(page.getByRole('button', { name: 'Jouer', exact: true }));
  await service.fault(`${actions}?type=loadQuizz`, 'refuse', { times: 1, error: 'Pas encore' });
  await press('Capitales');
  await expect(page.getByText('Pas encore')).toBeVisible();

  await press('Jouer');
  const loading = page.waitForResponse((reply) =>
    Boolean(reply.request().postData()?.includes('loadQuizz')),
  );
  await press('Capitales');
  const { dataQuestions } = (await (await loading).json()) as {
    dataQuestions: Record<string, string>[];
  };
  await service.fault(`${actions}?type=setQ`, 'hang', { times: 1 });
  for (const [at, asked] of dataQuestions.entries()) {
    const heading = page.getByRole('heading', { name: asked.question });
    await expect(heading).toBeVisible();
    // All but the second are known.
    const isKnown = at !== 1;
    const choice = isKnown ? Number(asked.goodAnswer) : (Number(asked.goodAnswer) % 4) + 1;
    const answer = asked[`answer${choice}`]!;
    await press(answer);
    const judged = `${answer}, ${isKnown ? 'Bonne' : 'Mauvaise'} réponse`;
    await expect(page.getByRole('button', { name: judged })).toBeVisible();
    await expect(heading).toBeHidden();
  }
  await expect(page.getByText('40', { exact: true })).toBeVisible();
  await expect(page.getByText('+8 Doro gagnés')).toBeVisible();

  await press('Signaler une question');
  await press(dataQuestions[0]!.question!);
  await page.getByRole('textbox', { name: 'Message...' }).fill('Il y a deux bonnes réponses');
  await service.fault(`${actions}?type=report`, 'status', { times: 1 });
  await press('Envoyer');
  await expect(page.getByText(/Une erreur s'est produite/)).toBeVisible();
  await press('Envoyer');
  await expect(page.getByText('Merci, l’équipe va vérifier cette question.')).toBeVisible();
  await press('Fermer');
  await press('Accueil');
  await expect(page.getByText('4 parties restantes')).toBeVisible();
});

test('a question for the daily quiz survives a refusal and is sent with its picture @alike', async ({
  page,
  service,
}) => {
  await signIn(page, 'camille');
  const press = (name: string) => page.getByRole('button', { name, exact: true }).tap();
  await page.getByRole('tab', { name: 'Jeux' }).tap();
  await press('VQuizz');
  await press('Proposer une question');
  await press('Suivant');
  await expect(page.getByText('Choisis d’abord une catégorie')).toBeVisible();
  await press('Choisir une catégorie');
  const sheet = await risen(page, 'Catégorie de la question');
  await sheet.getByRole('radio', { name: 'Animaux' }).tap();
  await page.getByRole('textbox', { name: 'Ta question' }).fill('Qui dort debout ?');
  for (const [at, answer] of ['Le cheval', 'Le chat', 'Le loir', 'Le lion'].entries()) {
    await page.getByRole('textbox', { name: `Réponse ${at + 1}` }).fill(answer);
  }
  const choosing = page.waitForEvent('filechooser');
  await press('Ajouter une image');
  await (await choosing).setFiles('assets/readme/home.png');
  await expect(page.getByRole('button', { name: 'Retirer la photo' })).toBeVisible();

  await service.fault(`${actions}?type=sendQuizz`, 'refuse', { times: 1, error: 'Pas encore' });
  for (const outcome of ['Pas encore', 'Question envoyée !']) {
    await press('Suivant');
    await page.getByRole('radio', { name: 'Le cheval' }).tap();
    await press('Envoyer');
    await expect(page.getByText(outcome)).toBeVisible();
  }
  const sent = (await service.sent(actions)).findLast(({ type }) => type === 'sendQuizz');
  expect(sent).toMatchObject({ category: 'animaux', goodAnswer: '1', answer2: 'Le chat' });
});

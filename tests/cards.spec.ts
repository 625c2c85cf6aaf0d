import { cardOf, expect, hold, scrolledTo, signIn, swipe, test } from './fixtures';

test('an answer shows at once, also where the service refuses it, and can be taken back @browser', async ({
  page,
  service,
}) => {
  const path = '/app/contents/polls/pollsActions.php';
  await signIn(page, 'camille');
  const poll = cardOf(page, "Le meilleur goûter d'enfance");
  // Held, an answer is no vote: it opens what can be done with the poll.
  await hold(poll.getByRole('button', { name: 'Chocolatine' }), 'Contenu');
  await page
    .getByRole('button', { name: 'Fermer', exact: true })
    .tap({ position: { x: 40, y: 40 } });
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(poll).not.toContainText('%');

  await service.fault(path, 'refuse', { times: 1, error: 'Sondage fermé' });
  await poll.getByRole('button', { name: 'Chocolatine' }).tap();
  await expect(poll).toContainText('%');
  await expect(poll.getByRole('button', { name: '165 votes' })).toBeVisible();
  await expect(page.getByText('Sondage fermé')).toBeVisible();
  await expect(poll).toContainText('%');
  expect(await service.sent(path)).toMatchObject([{ action: 'vote', answerChoosed: '2' }]);

  const options = await hold(poll.getByText("Le meilleur goûter d'enfance"), 'Contenu');
  await options.getByText('Annuler mon vote').tap();
  await expect(poll).not.toContainText('%');
  await poll.getByRole('button', { name: 'Pain au chocolat' }).tap();
  await expect(poll.getByRole('button', { name: '165 votes' })).toBeVisible();
});

test('a duel is decided at full size, an opinion by one emoji or a value @browser', async ({
  page,
  service,
}) => {
  await signIn(page, 'camille');
  const opinion = await scrolledTo(page, 'Les relations à distance');
  await opinion.getByRole('button', { name: "J'aime" }).tap();
  await expect(opinion).toContainText('%');
  // It is given once: a second touch opens the page of the content.
  await expect(opinion.getByRole('button', { name: "J'aime" })).toHaveCount(0);

  const bar = await scrolledTo(page, 'Hier soir. Sans voix.');
  const slider = bar.getByRole('slider', { name: 'Ton avis' });
  // A finger that scrolls the feed from here says nothing.
  const { x, y } = (await slider.boundingBox())!;
  await swipe(page, [x + 60, y + 15], [x + 65, y - 120]);
  await slider.press('ArrowRight');
  await expect(bar).toContainText('En moyenne');
  await expect
    .poll(() => service.sent('/app/contents/opinions/opinionsActions.php'))
    .toMatchObject([
      { action: '1', percent: 'null' },
      { action: '1', percent: '51' },
    ]);

  const duel = await scrolledTo(page, 'Dernier repas avant la fin du monde');
  await duel.getByRole('button', { name: 'Photo 2' }).tap();
  await page.getByRole('button', { name: 'Choisir cette photo' }).tap();
  await expect(duel).toContainText('%');
  await expect
    .poll(() => service.sent('/app/contents/polls_photos/pollsPhotosActions.php'))
    .toMatchObject([{ photoChoosen: '2' }]);
});

test('records that make no sense show what they can, and the feed goes on', async ({
  page,
  service,
}) => {
  service.isDisturbed = true;
  await page.route('**/recommendedContents.php', async (route) => {
    const response = await route.fetch();
    const odd = [
      { typeContent: 'trick', trickName: 'Une astuce' },
      { typeContent: 'trick', trickName: 'Une autre' },
      { typeContent: 'likeornot', id: 1 },
      { typeContent: 'poll' },
      null,
      { typeContent: 'poll', id: 8001, index: 'a', answer1: 'Oui', nbVotes: 'beaucoup' },
      { typeContent: 'poll_photos', id: 8002, index: 'b', photo1: 'perdue.jpg', color: 999 },
      { typeContent: 'opinion', id: 8003, index: 'c', subject: 'long '.repeat(2000), hat: 99 },
      { typeContent: 'question_received', id: 8004, index: 'd' },
      { typeContent: 'userSuggest', dataUsers: null },
      { typeContent: 'hashtagsTrends', index: 'f' },
    ];
    await route.fulfill({ response, json: [...odd, ...(await response.json())] });
  });
  await signIn(page, 'camille');
  await expect(page.getByText('Une autre')).toBeVisible();
  await expect(page.getByText('Oui')).toBeVisible();
  const long = await scrolledTo(page, 'long long');
  expect((await long.boundingBox())!.height).toBeLessThan(500);
  await scrolledTo(page, 'Pour réviser');
});

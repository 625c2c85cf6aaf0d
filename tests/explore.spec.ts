import { expect, risen, signIn, test } from './fixtures';

test('a hashtag is followed on its page, where hiding an author clears their contents', async ({
  page,
  service,
}) => {
  await signIn(page, 'camille');
  await page.getByRole('link', { name: '#voyage' }).first().click();
  await expect(page.getByRole('heading', { name: '#voyage' })).toBeVisible();
  const followed = page.getByRole('button', { name: 'Suivi' });
  await followed.tap();
  await expect(page.getByText('19 abonnés')).toBeVisible();
  const follow = page.getByRole('button', { name: 'Suivre' });

  // The service only flips what it knows: after a lost request the button shows what it did before.
  await service.fault('/app/contents/hashtagsFollow.php', 'status', { times: 1 });
  await follow.tap();
  await expect(page.getByText("Une erreur s'est produite")).toBeVisible();
  await follow.tap();
  await expect(followed).toBeVisible();
  expect(await service.sent('/app/contents/hashtagsFollow.php')).toHaveLength(3);

  const card = page.getByRole('article').filter({ hasText: 'Vos vacances de rêve' }).last();
  await card.getByText('Vos vacances de rêve').click({ delay: 400 });
  await (await risen(page, 'Contenu')).getByText('Masquer les contenus de awa.officiel').tap();
  const hiding = await risen(page, 'Masquer les contenus de awa.officiel');
  await hiding.getByRole('button', { name: 'Masquer ses contenus' }).tap();
  await expect(page.getByText('Vos vacances de rêve')).toHaveCount(0);
  await expect(page.getByText('Une nuit dehors')).toBeVisible();
});

test('a page that fails after it was left closes no other', async ({ page, service }) => {
  await page.route('**/recommendedContents.php', async (route) => {
    const response = await route.fetch();
    const tip = { typeContent: 'trick', trickID: 23, trickBtn: 'Explorer' };
    await route.fulfill({ response, json: [tip, ...(await response.json())] });
  });
  const path = '/app/contents/polls/pollsExploreShow.php';
  await service.fault(path, 'refuse', { ms: 2000 });
  await signIn(page, 'camille');
  // It comes in above the cards.
  await expect(page.getByText('Boutique du jour')).toBeVisible();
  const failure = page.waitForResponse(`**${path}`);
  await page.getByRole('button', { name: 'Explorer' }).tap();
  await page.getByRole('button', { name: 'Retour' }).tap();
  await page.getByText('Pour réviser, vous êtes plutôt').tap();
  await (await failure).finished();
  await page.waitForTimeout(500);
  await expect(page.getByRole('heading', { name: 'Contenu' })).toBeVisible();
});

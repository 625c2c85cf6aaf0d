import { expect, risen, signIn, swipe, test } from './fixtures';
import { show } from './front';

const actions = '/app/contents/stories/storiesActions.php';
const stories = '/app/contents/stories/storiesShow.php';

test('stories are tapped through, answered and swiped away; their author sees it', async ({
  page,
  member,
  service,
}) => {
  await signIn(page, 'camille');
  const viewer = page.getByRole('dialog', { name: 'Stories' });
  const shown = viewer.getByRole('tabpanel');
  const tap = (name: string) => shown.getByRole('button', { name, exact: true }).tap();
  const told = async () => JSON.parse((await service.sent(actions)).at(-1)?.storiesID ?? '[]');

  await test.step('tapped through', async () => {
    await page.getByText('tom.jrd', { exact: true }).first().tap();
    await expect(shown.getByText(/^(18|19) min$/)).toBeVisible();
    await tap('Story suivante');
    // A vote that has found no line counts once there is one.
    await service.fault(actions, 'cut', { times: 1 });
    await tap('Évidemment');
    await expect(shown.getByText('10 votes')).toBeVisible();
    await expect.poll(() => service.sent(actions)).toHaveLength(2);
    await page.touchscreen.tap(40, 300);
    await expect(shown.getByText('10 votes')).toBeHidden();
    // The phone may end the app while another is in front.
    await show(page, false);
    await expect.poll(told).toHaveLength(2);
    await show(page, true);
  });

  await test.step('answered', async () => {
    await tap('Suivre tom.jrd');
    await expect(shown.getByText('Suivre')).toBeHidden();
    await tap('Réagir');
    // On its way up it would be looked for beside the screen.
    await expect(shown.getByRole('button', { name: 'En feu' }).locator('..')).toHaveCSS(
      'opacity',
      '1',
    );
    const sending = '/app/social/messages/MessageSend.php';
    await service.fault(sending, 'lose', { times: 1 });
    await tap('En feu');
    await expect(page.getByText('Envoyé !')).toBeVisible();
    expect(await service.sent(sending)).toHaveLength(1);
    await shown.getByRole('textbox', { name: 'Répondre...' }).fill('Trop bien');
    await service.fault(sending, 'refuse', { error: 'Pas ce soir' });
    await tap('Envoyer');
    await expect(page.getByText('Pas ce soir')).toBeVisible();
    await expect(shown.getByRole('textbox')).toHaveValue('Trop bien');
  });

  await test.step('swiped away', async () => {
    await swipe(page, [330, 400], [40, 410]);
    await expect(shown.getByRole('button', { name: 'tom.jrd', exact: true })).toBeHidden();
    // A page that still glides takes the first touch for itself.
    await expect(async () => {
      await swipe(page, [200, 300], [205, 600]);
      await expect(viewer).toBeHidden({ timeout: 3000 });
    }).toPass();
    await expect.poll(told).toHaveLength(1);
  });

  await test.step('seen and deleted by their author', async () => {
    await service.change('tom.jrd', { gigs: 1000 });
    const author = await member('tom.jrd');
    await author.getByText('Ma story', { exact: true }).tap();
    await author.getByRole('button', { name: /^Vues : [1-9]/ }).tap();
    await service.fault(`${actions}?type=buyStoryView`, 'lose', { times: 1 });
    await author.getByRole('button', { name: 'Dévoiler pour 700' }).tap();
    await expect(author.getByRole('button', { name: 'camille', exact: true }).last()).toBeVisible();
    await author.getByRole('button', { name: 'Retour' }).tap();

    // Its answer is lost, the story is gone all the same.
    await service.fault(`${actions}?type=deleteStory`, 'lose', { times: 1 });
    for (const left of [1, 0]) {
      await author.getByRole('button', { name: 'Options de la story' }).tap();
      await (await risen(author, 'Ma story')).getByText('Supprimer cette story').tap();
      const stories = author.getByRole('dialog', { name: 'Stories' });
      await expect(stories.getByRole('button', { name: 'tom.jrd', exact: true })).toHaveCount(left);
    }
  });
});

test('a reply goes on when its story is left, and goes once @alike', async ({ page, service }) => {
  const sending = '/app/social/messages/MessageSend.php';
  await signIn(page, 'camille');
  const conversations = page.getByRole('tab', { name: 'Messages' }).last();
  await conversations.tap();
  await page.getByRole('tab', { name: 'Accueil' }).tap();
  const viewer = page.getByRole('dialog', { name: 'Stories' });
  const shown = viewer.getByRole('tabpanel');
  const story = page.getByText('tom.jrd', { exact: true }).first();
  await story.tap();
  await shown.getByRole('textbox').fill('Trop bien');
  const sent = await service.hold(sending);
  await shown.getByRole('button', { name: 'Envoyer' }).tap();
  await shown.getByRole('button', { name: 'Fermer' }).tap();
  await expect(viewer).toBeHidden();
  // It opens on the next one.
  await story.tap();
  await expect(viewer).toBeVisible();
  await page.touchscreen.tap(40, 300);
  await expect(shown.getByRole('textbox')).toHaveValue('Trop bien');
  await shown.getByRole('textbox').press('Enter');
  await sent();
  await expect(page.getByText('Envoyé !')).toBeVisible();
  await expect(shown.getByRole('textbox')).toHaveValue('');
  const replies = await service.sent(sending);
  expect(replies).toHaveLength(1);

  // Asked for from the conversation, the story doesn't open over what is looked at by then.
  await shown.getByRole('button', { name: 'Fermer' }).tap();
  await conversations.tap();
  const latest = page.getByRole('tabpanel').first().getByRole('article').first();
  await expect(latest).toContainText('tom.jrd');
  await latest.tap();
  const loaded = await service.hold(stories);
  const answered = page.waitForResponse(`**${stories}`);
  await page.getByRole('button', { name: 'Réponse à la story' }).tap();
  await page.getByRole('button', { name: 'Retour' }).tap();
  await loaded();
  await answered;
  await page.getByRole('tab', { name: 'Mon menu' }).tap();
  await expect(viewer).toBeHidden();
});

test('a touch beside a reply puts the keyboard away, and turns no story @page', async ({
  page,
}) => {
  await signIn(page, 'camille');
  const shown = page.getByRole('dialog', { name: 'Stories' }).getByRole('tabpanel');
  await page.getByText('tom.jrd', { exact: true }).first().tap();
  const reply = shown.getByRole('textbox');
  await reply.fill('Trop bien');
  const keyboard = (height: number) =>
    page.evaluate((height) => {
      Object.defineProperty(visualViewport, 'height', {
        configurable: true,
        get: () => innerHeight - height,
      });
      visualViewport!.dispatchEvent(new Event('resize'));
    }, height);
  await keyboard(320);
  const touchBeside = () => page.touchscreen.tap(300, 250);
  await touchBeside();
  await expect(reply).not.toBeFocused();
  await expect(reply).toHaveValue('Trop bien');
  await keyboard(0);
  await touchBeside();
  await expect(reply).toHaveValue('');
});

import type { Page, WebSocketRoute } from '@playwright/test';
import { Phone } from '../service/phone';
import { doubleTap, expect, hold, risen, signIn, test } from './fixtures';
import { open } from './front';
import type { Service } from './service';

test('conversations move while others write, and are muted, pinned, deleted and limited', async ({
  page,
  service,
}) => {
  const { idUser } = await (await signIn(page, 'camille')).evaluate(() => ({ ...localStorage }));
  const tab = page.getByRole('tab', { name: 'Messages' }).last();
  await expect(tab).toContainText('3');
  await tab.tap();
  const rows = page.getByRole('tabpanel').first().getByRole('article');
  await expect(rows.first()).toContainText('Hugo');

  const lea = await writer(service, 'lea.mrtn', idUser!);
  // The app begins to listen a little after it has opened.
  await expect(async () => {
    lea.send({ type: 'typing', typing: 1 });
    await expect(page.getByLabel('Écrit un message')).toBeVisible({ timeout: 500 });
  }).toPass();
  await lea.write('Alors, ces billets ?');
  await expect(rows.first()).toContainText('Léa');
  await expect(rows.first()).toContainText('1 nouveau message');
  await expect(tab).toContainText('4');
  lea.leave();

  const tom = rows.filter({ hasText: 'Tom' });
  await choose(page, 'Tom', 'Désactiver les notifications');
  await expect(tom.getByLabel('Notifications désactivées')).toBeVisible();
  await choose(page, 'Tom', 'Épingler la conversation');
  await expect(rows.first()).toContainText('Tom');
  await service.fault('/app/social/messages/conversationDelete.php', 'garble', { times: 1 });
  await choose(page, 'Hugo', 'Supprimer la conversation');
  await (await risen(page, 'Supprimer la conversation')).getByText('Supprimer').last().tap();
  await expect(page.getByText("Une erreur s'est produite")).toBeVisible();
  // It comes back to its place, below the one that is pinned.
  await expect(rows.filter({ hasText: 'Hugo' })).toBeVisible();
  await expect(rows.first()).toContainText('Tom');
  await choose(page, 'Hugo', 'Supprimer la conversation');
  await (await risen(page, 'Supprimer la conversation')).getByText('Supprimer').last().tap();
  await expect(page.getByText('Conversation supprimée')).toBeVisible();
  await expect(tab).toContainText('3');

  await page.getByRole('button', { name: 'Qui peut m’écrire' }).tap();
  const privacy = await risen(page, 'Confidentialité des messages');
  await privacy.getByText('Les personnes que je suis').first().tap();
  await privacy.getByRole('slider').first().press('ArrowRight');
  await privacy.getByText('Valider').tap();
  await expect(page.getByText('Tes réglages ont été modifiés')).toBeVisible();
  const sent = (await service.sent('/app/users/userParams.php')).filter(({ type }) =>
    type?.startsWith('setPrivacy'),
  );
  expect(sent.map(({ type, value }) => [type, value])).toEqual([
    ['setPrivacyMsgStatus', '1'],
    ['setPrivacyMsgAge', '16-null'],
  ]);

  // All of it holds.
  await page.reload();
  await tab.tap();
  await expect(rows.first().getByLabel('Notifications désactivées')).toBeVisible();
  await expect(rows.nth(1)).toContainText('Léa');
  await expect(rows.filter({ hasText: 'Hugo' })).toHaveCount(0);
});

test('what others write while the connection is cut is there once it is back', async ({
  page,
  service,
}) => {
  const [lines, waiting]: WebSocketRoute[][] = [[], []];
  let isCut = false;
  await page.routeWebSocket(/socket\.io/, (line) => {
    if (isCut) return void waiting!.push(line);
    // Only a line that stands can be cut.
    line.connectToServer().onMessage((message) => {
      line.send(message);
      if (String(message).startsWith('40')) lines!.push(line);
    });
  });
  const { idUser } = await (await signIn(page, 'camille')).evaluate(() => ({ ...localStorage }));
  await page.getByRole('tab', { name: 'Messages' }).last().tap();
  const rows = page.getByRole('tabpanel').first().getByRole('article');
  await expect(rows.first()).toContainText('Hugo');
  await expect.poll(() => lines!.length).toBeGreaterThan(0);

  isCut = true;
  for (const line of lines!) await line.close();
  const lea = await writer(service, 'lea.mrtn', idUser!);
  await lea.write('Tu es dans un tunnel ?');
  await expect.poll(() => waiting!.length).toBeGreaterThan(0);
  for (const line of waiting!) line.connectToServer();
  await expect(rows.first()).toContainText('Léa');
  lea.leave();
});

test('a message says nothing of its sender, and counts once', async ({ page, service }) => {
  await signIn(page, 'camille');
  const tab = page.getByRole('tab', { name: 'Messages' }).last();
  await tab.tap();
  const rows = page.getByRole('tabpanel').first().getByRole('article');
  await expect(rows.first()).toContainText('Hugo');
  const said = { id_conversations: 7, pseudoUser: 'Rozider', nom: 'Rozider', message: 'Code ?' };
  const write = (from: number, id: number) =>
    service.emit('MessagesUserID=101', {
      type: 'message',
      idUser: from,
      dataMessage: { ...said, id, idElseUser: from, id_expediteur: from, id_destinataire: 101 },
    });
  await expect(async () => {
    // Nobody who has written, then somebody known.
    for (const from of [1, 105, 105]) await write(from, 9);
    await expect(rows.first()).toContainText('Léa', { timeout: 500 });
  }).toPass();
  await expect(rows.first()).toContainText('1 nouveau message');
  await expect(page.getByText('Rozider', { exact: true })).toBeHidden();
});

test('a new message is told over any screen, and leads to the answer', async ({
  page,
  service,
}) => {
  const { idUser } = await (await signIn(page, 'camille')).evaluate(() => ({ ...localStorage }));
  const tab = page.getByRole('tab', { name: 'Messages' }).last();
  await expect(tab).toContainText('3');
  await page.getByRole('tab', { name: 'Recherche' }).tap();
  const lea = await writer(service, 'lea.mrtn', idUser!);
  const banner = page.getByRole('status').filter({ hasText: 'lea.mrtn' });
  await expect(async () => {
    await lea.write('Tu viens ?');
    await expect(banner).toBeVisible({ timeout: 500 });
  }).toPass();
  await expect(tab).toContainText('4');

  // An answer that was asked for before the conversation was read doesn't count it once more.
  await banner.getByRole('button', { name: 'Répondre' }).tap();
  await expect(page.getByText('Tu viens ?').first()).toBeVisible();
  await lea.write('Alors ?');
  await expect(page.getByText('Alors ?')).toBeVisible();
  await expect(banner).toBeHidden();
  await page.getByRole('button', { name: 'Retour' }).tap();
  await expect(tab).toContainText('3');
  lea.leave();
});

test('a member without conversations is led to people to write to', async ({ page, service }) => {
  await service.fault('/app/social/messages/MessagesShow.php?getMessages', 'garble', { times: 1 });
  await signIn(page, 'enzo.gg');
  await page.getByRole('tab', { name: 'Messages' }).last().tap();
  await page.getByRole('button', { name: 'Réessayer' }).tap();
  await expect(page.getByRole('tab', { name: 'Découvrir' })).toHaveAttribute(
    'aria-selected',
    'true',
  );
  await expect(page.getByRole('tabpanel').last().getByRole('button').first()).toBeVisible();
});

async function choose(page: Page, name: string, option: string) {
  const row = page.getByRole('article').filter({ hasText: name });
  await (await hold(row.getByText(name).first(), name)).getByText(option).tap();
}

/** Somebody else, with a conversation open. */
async function writer(service: Service, username: string, to: string) {
  const phone = await Phone.of(username, service);
  const { idUserSession: idUser } = phone.session;
  const send = (event: object) =>
    phone.line.emit('MessageConversation', { idUser, idElseUser: to, ...event });
  return {
    send,
    /** `said`: what their app tells of them beside the message. */
    async write(message: string, said: object = {}) {
      const reply = await phone.ask('/app/social/messages/MessageSend.php', {
        idElseUser: to,
        type: 'text',
        message,
        tempID: 7,
      });
      const dataMessage = {
        id: reply.finalID,
        id_conversations: reply.conversationID,
        idElseUser: idUser,
        id_expediteur: idUser,
        id_destinataire: to,
        type: 'text',
        typeMain: 'message',
        message,
        ...said,
      };
      send({ type: 'message', dataMessage });
    },
    leave: () => phone.line.close(),
  };
}

test('a double tap on the button that sends opens nothing else', async ({ page }) => {
  await signIn(page, 'hugo');
  await open(page, 'MessagesContent', { idElseUser: '101', pseudoElseUser: 'camille' });
  await page.getByLabel('Ton message…').fill('Tu viens ?');
  await doubleTap(page.getByRole('button', { name: 'Envoyer', exact: true }));
  await expect(page.getByText('Tu viens ?')).toHaveCount(1);
  await page.waitForTimeout(500);
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

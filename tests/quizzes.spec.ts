import type { FileChooser, Page } from '@playwright/test';
import { io } from 'socket.io-client';
import { doubleTap, expect, logIn, risen, saysSoon, signIn, test } from './fixtures';
import { launch, open, playOn, show } from './front';

test('camille makes a quiz, hugo finds it by its code, and they play it to the ranking', async ({
  page,
  member,
  service,
}) => {
  await service.switch({ pace: 0.2, company: false });
  await signIn(page, 'camille');
  await test.step('camille makes it', async () => {
    await open(page, 'QuizzCommunity');
    await button(page, 'Créer').tap();
    await page.getByRole('textbox', { name: 'Comment s’appelle ton Quizz ?' }).fill('Nos vacances');
    await button(page, 'Animaux').tap();
    await choose(page, 'Ajouter une image', photo);
    await button(page, 'Changer l’image').waitFor();
    await button(page, 'Confirmer').tap();

    for (const number of [1, 2, 3]) {
      await button(page, 'Ajouter une question').tap();
      await page.getByRole('textbox', { name: 'Question...' }).fill(`Question ${number} ?`);
      await page.getByRole('textbox', { name: 'Réponse 1' }).focus();
      for (const place of [1, 2, 3, 4]) {
        const answer = page.getByRole('textbox', { name: `Réponse ${place}` });
        await expect(answer).toBeFocused();
        await answer.fill(`Choix ${place}`);
        // The keyboard's own key leads on.
        if (place < 4) await answer.press('Enter');
      }
      if (number === 2) {
        // What is half written waits for whoever comes back to it.
        await doubleTap(button(page, /^Retour/));
        await button(page, 'Ajouter une question').tap();
      }
      await button(page, 'Valider').tap();
      const sheet = await risen(page, 'Quelle est la bonne réponse ?');
      await sheet.getByRole('button', { name: 'Choix 2' }).tap();
      await expect(page.getByRole('group', { name: `Question ${number} ?` })).toBeVisible();
    }
  });

  const code = /#(\w{5})/.exec(await page.getByText(/Code #/).innerText())![1]!;
  await button(page, 'Terminer').tap();
  await button(page, 'Nos vacances').first().tap();

  const hugo = await member('hugo');

  await test.step('hugo finds it by its code', async () => {
    await open(hugo, 'QuizzCommunity');
    await button(hugo, 'J’ai un code').tap();
    await risen(hugo, 'Entrer un code');
    await hugo.getByRole('textbox', { name: 'Entrer un code' }).fill(code.toLowerCase());
    await button(hugo, 'Ouvrir').tap();

    await risen(hugo, 'Bienvenue dans ce Quizz');
    await button(hugo, 'Compris').tap();
  });

  await test.step('they play it to the ranking', async () => {
    for (const phone of [page, hugo]) {
      await button(phone, 'Multijoueur').tap();
      await button(phone, 'Trouver une partie').tap();
    }
    for (const number of [1, 2, 3]) {
      for (const phone of [page, hugo]) {
        await expect(phone.getByText(`Question ${number} ?`)).toBeVisible();
      }
      await button(page, 'Choix 2').tap();
      await expect(button(page, 'Choix 2, Bonne réponse')).toBeVisible();
      await button(hugo, 'Choix 3').tap();
    }
    for (const phone of [page, hugo]) {
      await expect(phone.getByText('Classement final')).toBeVisible();
    }
    await expect(button(hugo, /^#1 camille/)).toBeVisible();
    await button(hugo, 'Quitter').tap();
    await expect(button(hugo, /^1 camille/)).toBeVisible();
  });
});

test('a blind test of a song from the phone and two from the catalogue is found and played', async ({
  page,
  member,
  service,
}) => {
  await service.switch({ pace: 0.2 });
  await signIn(page, 'hugo');
  await open(page, 'BlindTestCommunityCreate');
  await page.getByRole('textbox', { name: 'Comment s’appelle' }).fill('On se connaît ?');
  await page.getByRole('textbox', { name: 'Ou une autre catégorie' }).fill('Nos groupes');
  await choose(page, 'Ajouter une image', photo);
  await button(page, 'Changer l’image').waitFor();
  await button(page, 'Confirmer').tap();

  for (const song of ['', 'Nuit blanche', 'Dernier rang']) {
    await button(page, 'Ajouter une musique').tap();
    if (song) {
      await button(page, 'VIA SPOTIFY').tap();
      await risen(page, 'Ajouter une musique');
      await page.keyboard.type(song);
      await page.getByRole('dialog').getByText(song, { exact: true }).tap();
    } else {
      const buffer = await (
        await page.request.get('/app/medias/users/songs/melody-3-29.wav')
      ).body();
      const file = { name: 'Répétition.wav', mimeType: 'audio/wav', buffer };
      await choose(page, 'De mon téléphone', file);
      await page.getByRole('slider', { name: 'L’extrait commence à' }).press('ArrowRight');
    }
    for (const place of [1, 2, 3, 4]) {
      const title = page.getByRole('textbox', { name: `Titre ${place}` });
      if (!(await title.inputValue())) await title.fill(`Titre ${place}`);
    }
    await button(page, 'Valider').tap();
    const sheet = await risen(page, 'Quel est le bon titre ?');
    await sheet.getByRole('button', { name: song || 'Titre 2', exact: true }).tap();
    await expect(page.getByRole('group', { name: song || 'Titre 2' })).toBeVisible();
  }
  const [own] = (await service.sent('/app/games/blindtestCommunityActions.php')).filter(
    ({ type }) => type === 'musicAdd',
  );
  expect(own).toMatchObject({ fromSpotify: '0', seconds: '1' });
  const code = /#(\w{5})/.exec(await page.getByText(/Code #/).innerText())![1]!;

  const camille = await member('camille');
  const isHeard = camille.waitForResponse(/blindtest_medias\/sounds\/audio-/);
  await open(camille, 'BlindTestCommunity');
  await button(camille, 'J’ai un code').tap();
  await risen(camille, 'Entrer un code');
  await camille.getByRole('textbox', { name: 'Entrer un code' }).fill(code);
  await button(camille, 'Ouvrir').tap();
  await risen(camille, 'Bienvenue dans ce Blind Test');
  await button(camille, 'Compris').tap();
  await button(camille, 'Jouer seul').tap();
  expect((await isHeard).ok()).toBe(true);
  camille.once('dialog', (question) => void question.accept());
  await camille.reload();
  await playOn(camille);
});

test('friends play a blind test from their lobby, and who was away for a moment is back in it', async ({
  page,
  member,
  service,
}) => {
  await signIn(page, 'camille');
  const hugo = await member('hugo');
  await expect(hugo.getByRole('tab', { name: 'Jeux' })).toBeVisible();
  const quiz = { id: '5', title: 'Bruits du quotidien', icon: '1f50a.svg' };
  await open(page, 'TovreGameInvit', { typeContent: 'blindtest', isHost: true, dataQuizz: quiz });
  await page.getByRole('button', { name: 'Inviter hugo' }).first().tap();
  await button(hugo, 'Accepter').tap();
  await service.switch({ pace: 0.2 });
  await launch(page, page.getByText('1 / 5'));

  await expect(hugo.getByText('1 / 5')).toBeVisible();
  const told = saysSoon(page, 'hugo a quitté la partie');
  await show(hugo, false);
  await told;
  await show(hugo, true);
  await expect(hugo.getByText('Quel est ce titre ?')).toBeVisible();
  await expect(hugo.getByText('Reconnexion en cours...')).toBeHidden();
});

test('a quiz with an earlier version of the app ends alike on both phones, also where one was away @alike', async ({
  page,
  service,
}) => {
  await service.switch({ pace: 0.2, company: false });
  await signIn(page, 'camille');
  const hugo = await olderPlayer(page, 'hugo');
  await open(page, 'QuizzCommunityShow', { quizzID: '1' });
  await risen(page, 'Bienvenue dans ce Quizz');
  await button(page, 'Compris').tap();
  await button(page, 'Multijoueur').tap();
  hugo.find('1');
  await button(page, 'Trouver une partie').tap();
  // He has answered by then.
  await expect(page.getByText(/^(\d,\d|10)$/)).toBeVisible();
  // A busy machine takes its time to look at the right answer.
  await service.switch({ pace: 1 });
  await button(page, '56').tap();
  await expect(button(page, '56, Bonne réponse')).toBeVisible();
  await service.switch({ pace: 0.2 });

  await show(page, false);
  await expect.poll(() => hugo.party.indexCurrentQuestion).toBeGreaterThan(0);
  await show(page, true);
  await playOn(page);
  await expect.poll(() => hugo.party.gameStatus).toBe('finished');
  const ranked = hugo.party.dataUsers.toSorted((one, other) => other.scoreGlobal - one.scoreGlobal);
  for (const [place, { pseudo, scoreGlobal }] of ranked.entries()) {
    const row = new RegExp(`^#${place + 1} ${pseudo}.*${scoreGlobal.toFixed(2)}`);
    await expect(button(page, row)).toBeVisible();
  }
  hugo.close();
});

interface OlderParty {
  partyID?: number;
  roomID?: number;
  gameStatus?: string;
  indexCurrentQuestion?: number;
  dataUsers: { pseudo: string; scoreGlobal: number }[];
}

/** A phone with an earlier version, as it plays quizzes: it always gives the second answer. */
async function olderPlayer(page: Page, username: string) {
  const { idUser, token, userPseudo: pseudo, profileImg, origin } = await logIn(page, username);
  const auth = { idUserSession: String(idUser), token };
  const line = io(origin, { transports: ['websocket'], auth });
  const me = { idUser, pseudo, profile_img: profileImg };
  const player = {
    party: { dataUsers: [] } as OlderParty,
    find: (idContent: string) =>
      say({ type: 'createLobby', gameType: 'multiplayer', idContent, typeContent: 'quiz' }, take),
    close: () => line.disconnect(),
  };
  const say = (said: object, ...answered: ((told: { dataParty: OlderParty }) => void)[]) =>
    void line.emit('GameQuizBTestEvent', { idUser, userInfos: me, ...said }, ...answered);
  const take = ({ dataParty }: { dataParty: OlderParty }) => void (player.party = dataParty);

  line.on('GameQuizBTestEvent', (told) => {
    const { partyID, roomID } = player.party;
    const { type, dataParty } = told;
    if (type === 'serverAskingReady' && told.roomID === roomID) say({ type, roomID });
    if (['updatedLobby', 'startParty'].includes(type) && dataParty.roomID === roomID) take(told);
    if (!['startRound', 'endRound', 'endGame'].includes(type) || dataParty.partyID !== partyID)
      return;
    take(told);
    if (type === 'startRound') say({ type: 'votePlayer', partyID, choosedAnswer: 2 }, () => {});
  });
  return player;
}

const photo = 'service/public/icons/promoApp.jpg';

async function choose(phone: Page, name: string, file: Parameters<FileChooser['setFiles']>[0]) {
  const choosing = phone.waitForEvent('filechooser');
  await button(phone, name).tap();
  await (await choosing).setFiles(file);
}

const button = (phone: Page, name: string | RegExp) =>
  phone.getByRole('button', { name, exact: typeof name === 'string' });

const names = [
  ...['camille', 'hugo', 'inesss', 'oceane.mer', 'nathan.run', 'marius.f', 'mila.vr', 'diane.d'],
  ...['chloe.b', 'tom.jrd', 'julia.ldn', 'sami.h', 'kenza.dev', 'axel_la', 'jade.qn', 'alice.mm'],
  ...['eva.srr', 'emma.dnc', 'paulo_lo', 'manon.ecrit'],
];

/** What a phone that speaks and shows itself sends through the media server: to one, and to twenty. */
export async function lives({ app, open, openScreen, Phone, control, startMediaServer, judged }) {
  const server = await startMediaServer();
  if (!server) {
    console.log('No media server is installed: lives are left out.');
    return [];
  }
  await control(app, 'switches', { mediaServers: [server.address] });
  const speaker = await open('nora');
  await host(speaker.page, openScreen);
  // One page has the ears of all.
  const ears = await open('gabin_off');
  const phones = [];
  const sent = [];
  for (const name of names) {
    const phone = await Phone.of(name, app);
    await listen(phone, ears.page);
    phones.push(phone);
    if ([1, names.length].includes(phones.length)) sent.push(await rateOf(speaker.page));
  }
  for (const { line } of phones) line.disconnect();
  await Promise.all([speaker.close(), ears.close()]);
  await server.stop();
  const [one, all] = sent;
  return [
    {
      figure: 'a speaker sends to twenty, and to one',
      measured: `${all} kbit/s`,
      yardstick: `${one} kbit/s`,
      ...judged(all / one, 1.1),
    },
  ];
}

async function host(page, openScreen) {
  await page.evaluate(() => {
    window.peers = [];
    const { RTCPeerConnection } = window;
    window.RTCPeerConnection = class extends RTCPeerConnection {
      constructor(settings) {
        super(settings);
        window.peers.push(this);
      }
    };
  });
  await openScreen(page, 'TovreLiveLobby', { create: 1 });
  await page.getByLabel('De quoi allez-vous parler ?').fill('Essai');
  await page.getByRole('button', { name: 'Lancer le live' }).tap();
  await page.getByRole('button', { name: 'Caméra' }).tap();
}

/** Comes into the live and hears its host, as the app would. */
async function listen(phone, ears) {
  const say = (event, said) => phone.line.emit(`TovreLive_${event}`, { data: said });
  say('askInfoAllRooms', {});
  const { roomsInfos } = await phone.hear('TovreLive_receiveAllRoomInfo');
  const { roomID, id_user: idElseUser } = roomsInfos.find(({ subject }) => subject === 'Essai');
  say('connectUser', { roomID });
  say('listen', { roomID, idElseUser });
  const { talk, signal } = await phone.hear('TovreLive_signal');
  const description = await ears.evaluate(async (offer) => {
    const peer = new RTCPeerConnection();
    (window.ears ??= []).push(peer);
    await peer.setRemoteDescription(offer);
    await peer.setLocalDescription();
    window.isHeard = new Promise((heard) => {
      peer.onconnectionstatechange = () => peer.connectionState === 'connected' && heard();
    });
    return peer.localDescription.toJSON();
  }, signal.description);
  say('signal', { roomID, idElseUser, talk, signal: { description } });
  await ears.evaluate(() => window.isHeard);
}

/** Kilobits a second, over ten of them, once the picture has found its size. */
async function rateOf(page) {
  await page.waitForTimeout(10_000);
  const sent = () =>
    page.evaluate(async () => {
      let bytes = 0;
      for (const peer of window.peers) {
        for (const { type, bytesSent } of (await peer.getStats()).values()) {
          if (type === 'outbound-rtp') bytes += bytesSent;
        }
      }
      return bytes;
    });
  const before = await sent();
  await page.waitForTimeout(10_000);
  return Math.round(((await sent()) - before) / 1250);
}

/*
 * Runs a chat room in which members write, set a song and stake gigs in two games. Requests check
 * and store; live events from the same phones then make the room tell the others what was stored.
 * A challenge is a line of the room and goes by that line's id until it is played or withdrawn. A
 * duel is settled as soon as it is accepted, while a just price is first reserved, then confirmed
 * by its launcher, then played as a party. Timers let sample members chat, challenge and accept in
 * between.
 */
import type { Call, Feature, LiveEvent } from '../feature';
import { notAllowed, refuse, unlessSuspended, unreadable } from '../feature';
import { keepFile } from '../medias';
import { JustPrice, resultOf } from '../night/justPrice';
import type { Line, NightRoom, Seat } from '../night/room';
import { nightRoomIn, sideOf, stakeFor } from '../night/room';
import { noteDeed } from '../records/achievements';
import { songRecord } from '../records/songs';
import { dataOf, recordOf } from '../relays';
import { freeGigs, pay } from '../trades';
import { perWorld } from '../world/perWorld';
import { anyOf } from '../world/random';
import { paragraphs } from '../world/texts';
import type { World } from '../world/world';

/**
 * `HIDING` and `SONG` are prices charged through `pay`; `LEAST` is the free gigs that both sides
 * of a challenge must have.
 */
const HIDING = 50;
const SONG = 50;
const LEAST = 10;

interface JustPrices {
  /** By challenge: who has accepted it, and the party once it runs. */
  accepted: Map<number, Seat>;
  /**
   * By challenge too. A party stays here after its end, so a late report can still be told that it
   * is over.
   */
  parties: Map<number, JustPrice>;
  /** The connection by which the launcher waits. */
  launchers: Map<string, Line>;
}

const justPrices = perWorld((): JustPrices => ({
  accepted: new Map(),
  parties: new Map(),
  launchers: new Map(),
}));

/** The night room: its chat, its song, and the challenges in which members win Doro from each other. */
export const nightRoom: Feature = {
  members: {
    /** All that stands there, or what is newer than the newest that the app has. */
    '/app/events/ZuzozOdovShow.php'(call) {
      if (!isOpen(call.world)) return closed();
      const { fields, member, world } = call;
      const room = nightRoomIn(world);
      // Has to come before the lines are read, so that the very first visitor already finds
      // challenges in the answer.
      enliven(room);
      const seat = room.seatOf(member);
      const { id, pseudo, isHidden, isInside } = seat;
      const last = fields.number('lastContentID');
      // What somebody wrote is hidden between two who are apart. Other lines, such as challenges
      // and results, depend on `isOrphaned` instead.
      const mayRead = (line: Line) =>
        ['text', 'image', 'audio'].includes(line.type)
          ? !room.areApart(seat, line.by)
          : !room.isOrphaned(line);
      // Lines go out in reverse of the room's order. `lastContentID` is the room's last line even
      // if this member may not read it, so hidden lines aren't searched again; an empty room gives
      // 0. `statusDuel` is 1 while somebody holds the challenge.
      return {
        statusCode: 1,
        userGigs: member.gigs,
        blockedUsers: [...member.blocked.keys()],
        dataMessages: room.lines
          .filter((line) => line.id > last && mayRead(line))
          .reverse()
          .map((line) => ({
            ...room.show(line, member),
            statusDuel: Number(justPrices(world).accepted.has(line.id)),
          })),
        lastContentID: room.lines.at(-1)?.id ?? 0,
        statusPage: Number(isInside),
        dataUsers: room.ranks(),
        userPseudo: pseudo,
        isAnonymous: String(Number(isHidden)),
        idUser: id,
      };
    },

    '/app/events/ZuzozOdovActions.php?action=enter': unlessSuspended((call) => {
      if (!isOpen(call.world)) return closed();
      const { fields, member, world } = call;
      const room = nightRoomIn(world);
      const hides = fields.flag('status');
      // Hiding is paid on the way in. Those already inside aren't charged again, and a refused
      // payment leaves the member outside.
      if (hides && !room.seatOf(member).isInside) {
        const refusal = pay(call, HIDING);
        if (refusal) return refusal;
      }
      const { id, pseudo, isHidden } = room.enter(member, hides);
      noteDeed(world, 'zuzozodov_participate', member.id);
      room.tellWhoIsHere();
      return {
        statusCode: 1,
        userPseudo: pseudo,
        idUser: id,
        isAnonymous: String(Number(isHidden)),
      };
    }),

    '/app/events/ZuzozOdovActions.php?action=send': inside(
      ({ fields, files, world }, room, seat) => {
        const type = fields.text('typeMessage') as Written;
        // Three outcomes: a folder name for files, an empty string for plain text, and undefined
        // for a type that isn't known, since the cast above checks nothing.
        const folder = folders.get(type);
        const text = folder
          ? keepFile(world, files.media ?? files.audio, `events/${folder}`)
          : fields.text('message').trim();
        // Null comes first because `!text` would catch it as well and give the wrong refusal.
        if (text === null) return unreadable();
        if (!text || folder === undefined) return notAllowed();
        const { id } = room.add(seat, type, text);
        // In 6 cases out of 10 a sample member writes something 3 to 7 seconds later, before
        // `pace` is applied.
        if (Math.random() < 0.6) soon(room, 3, 7, () => chat(room));
        // `tempID` goes back as it came. The kept file is named under `audioSrc` for audio and
        // `URIMEDIA` for an image; text adds no such key.
        return {
          statusCode: 1,
          tempID: fields.number('tempID'),
          IDCreatedContent: id,
          ...(folder && { [type === 'audio' ? 'audioSrc' : 'URIMEDIA']: text }),
        };
      },
    ),

    '/app/events/ZuzozOdovActions.php?action=setSong': inside((call, room, seat) => {
      const { id } = call.fields.record('song');
      // Only its number counts: others will play what lies behind it.
      const song = songRecord(Number(id), call);
      // Looked up before paying, so that a song that doesn't exist costs nothing.
      if (!song) return refuse(2, 'Cette chanson n’existe pas', 'No such song');
      const refusal = pay(call, SONG);
      if (refusal) return refusal;
      const { id_user: idUser, pseudo: pseudoUser, profileImg, anonymous } = sideOf(seat);
      // Held until the member's `zuzozodov_song` event sends it out. A second song set before that
      // replaces the first.
      room.songs.set(seat.id, { idUser, song, profileImg, pseudoUser, isAnonymous: anonymous });
      return undefined;
    }),

    '/app/events/ZuzozOdovActions.php?action=launchDuel': inside((call, room, seat) =>
      launch(call, room, seat, 'launchDuel'),
    ),
    '/app/events/ZuzozOdovActions.php?action=launchJustPrice': inside((call, room, seat) =>
      launch(call, room, seat, 'launchJustPrice'),
    ),

    /** Chance decides, and the stake moves at once. */
    '/app/events/ZuzozOdovActions.php?action=acceptDuel': inside((call, room, seat) => {
      const line = open(room, call.fields.number('idMessage'), 'launchDuel');
      if (!line || line.by === seat) return taken();
      if (isPoor(room, seat)) return poor();
      // The launcher may have spent their gigs since launching, so the challenge goes and the
      // other player is told that it is gone.
      if (isPoor(room, line.by)) {
        room.remove(line);
        return taken();
      }
      const { result, infos } = fight(room, line, seat);
      return { statusCode: 1, infoResultDuel: { ...infos, insertID: result.id } };
    }),

    '/app/events/ZuzozOdovActions.php?action=acceptJustPrice': inside((call, room, seat) => {
      const line = open(room, call.fields.number('idMessage'), 'launchJustPrice');
      const { accepted } = justPrices(room.world);
      // A challenge that somebody holds is refused to everyone else until the reservation lapses.
      if (!line || line.by === seat || accepted.has(line.id)) return taken();
      if (isPoor(room, seat)) return poor();
      if (isPoor(room, line.by)) {
        withdraw(room, line);
        return taken();
      }
      // Only reserves the challenge. The party begins once the launcher answers with
      // `setPartyJustPrice`, or at once if the launcher is a sample member.
      accept(room, line, seat);
      return undefined;
    }),

    '/app/events/ZuzozOdovActions.php?action=setPartyJustPrice': inside((call, room, seat) => {
      const line = open(room, call.fields.number('idJustPrice'), 'launchJustPrice');
      const other = line && justPrices(room.world).accepted.get(line.id);
      // Only the launcher may confirm, and only for the opponent who holds the challenge now. Once
      // the reservation has lapsed, `other` is undefined and the answer is that it is gone.
      if (line?.by !== seat || other?.id !== call.fields.number('idElseUser')) return taken();
      // Checked again because either side may have spent gigs since the challenge was accepted.
      if (isPoor(room, seat) || isPoor(room, other)) return taken();
      return { statusCode: 1, infosParty: begin(room, line, other).infos };
    }),

    '/app/events/ZuzozOdovActions.php?action=setPartyJustPriceWinner'({ fields, member, world }) {
      // Not wrapped in `inside`, so a party can still be reported after the room has closed.
      const room = nightRoomIn(world);
      const party = justPrices(world).parties.get(fields.number('idJustPrice'));
      const seat = room.seatOf(member);
      if (!party?.players.includes(seat)) return notAllowed();
      const winner = fields.number('winnerID');
      // A `winnerID` of 0 reports a party without a winner. Null as the answer means that it was
      // over before.
      const lastContentID = party.report(winner ? room.withId(winner) : undefined);
      return lastContentID === null
        ? refuse(250, 'Cette partie est déjà terminée', 'This party is over already')
        : { statusCode: 1, lastContentID };
    },
  },

  events: {
    /** What a phone tells the room. It is passed on as the service has it, under the name it has there. */
    ZuzozOdov(event) {
      const { world, from } = event;
      const member = world.members.get(from ?? 0);
      if (!member) return;
      const room = nightRoomIn(world);
      const seat = room.seatOf(member);
      const { id, data } = recordOf(event.payload);
      // The payload names the message by its `id`; one that `said` doesn't list is ignored.
      said.get(String(id))?.(recordOf(data), { room, seat, event });
    },

    disconnect({ world, connection }) {
      const room = nightRoomIn(world);
      // Read before the connection is deleted, because the seat is still needed for the message.
      const seat = room.here.get(connection);
      // A member with two phones is announced as gone only when the second one leaves. A
      // connection that never joined announces nothing.
      if (room.here.delete(connection) && ![...room.here.values()].includes(seat!))
        room.tell('zuzozodov_disconnect', { idUser: seat!.id });
      const { launchers, parties } = justPrices(world);
      const line = launchers.get(connection);
      // A challenge whose launcher can no longer answer is taken back. If its party has begun, the
      // line is gone already and `withdraw` does nothing.
      if (line) withdraw(room, line);
      launchers.delete(connection);
      for (const party of parties.values()) party.leave(connection);
    },

    onConnectedSocket(event) {
      if (recordOf(event.payload).page === 'ZuzozOdovJustPrice')
        inParty(event, (party, seat) => party.arrive(seat, event.connection));
    },
    zuzozodov_justprice_play: playing((party, seat, { number }) => party.guess(seat, number)),
    ZUZOZODOV_JUST_PRICE_ASK_INFOS_CURRENT_PARTY: playing((party, seat) => party.ask(seat)),
    ZUZOZODOV_JUST_PRICE_SENDED_INFOS_CURRENT_PARTY: playing((party, seat, data) =>
      party.answer(seat, { ...data, idUser: seat.id }),
    ),
  },
};

type Written = 'text' | 'image' | 'audio';

/** Where the files of what is written lie. */
const folders = new Map<Written, string>([
  ['text', ''],
  ['image', 'zuzozodov_medias'],
  ['audio', 'zuzozodov_audios'],
]);

interface Said {
  room: NightRoom;
  seat: Seat;
  event: LiveEvent;
}

/**
 * What phones may say, by id. In a Map made from these entries only the names written here can
 * match, whatever id arrives.
 */
const said = new Map(
  Object.entries<(data: Record<string, unknown>, about: Said) => void>({
    zuzozodov_connect(_, { room, seat, event }) {
      // Kept by connection, not by member, so one seat may be here several times.
      room.here.set(event.connection, seat);
      room.tellWhoIsHere();
    },

    zuzozodov_messageReceived({ idUser }, { room, seat }) {
      // Here `idUser` is a record whose `id` is the number of a line, not of a member.
      const line = room.lines.find(({ id }) => id === Number(recordOf(idUser).id));
      // Only the author's phone can have a line told. That covers a duel's result too, since it is
      // added under the seat that accepted.
      if (line?.by === seat) room.tellLine(line);
    },

    zuzozodov_song(_, { room, seat }) {
      const song = room.songs.get(seat.id);
      if (song) room.tell('zuzozodov_song', song);
      // Once told, the song is dropped, so repeating the event doesn't play it again without
      // paying.
      room.songs.delete(seat.id);
    },

    zuzozodov_launchjustprice({ partyID }, { room, seat, event }) {
      const line = open(room, Number(partyID), 'launchJustPrice');
      // Remembers which connection waits, so that `disconnect` can withdraw the challenge.
      if (line?.by === seat) justPrices(room.world).launchers.set(event.connection, line);
    },

    zuzozodov_acceptjustprice({ partyID }, { room, seat, event }) {
      const line = open(room, Number(partyID), 'launchJustPrice');
      // Arriving after the reservation has lapsed, or without holding it, brings an error to this
      // phone alone.
      if (!line || justPrices(room.world).accepted.get(line.id) !== seat) {
        return event.toSender('zuzozodov_errorjustprice', { idUser: seat.id, partyID });
      }
      // A sample launcher has no phone that could confirm, so the party begins here. A real
      // launcher is asked and answers by request.
      if (room.isSample(line.by)) return tellParty(room, begin(room, line, seat));
      event.toMember(line.by.member.id, 'zuzozodov_acceptjustprice', {
        idUser: line.by.id,
        idElseUser: seat.id,
        partyID,
      });
    },

    zuzozodov_playjustprice({ infosParty }, { room, seat }) {
      const id = Number(recordOf(infosParty).idJustPrice);
      const party = justPrices(room.world).parties.get(id);
      // `begin` puts the launcher first among the players, so it is the launcher's phone that
      // sends the party to both.
      if (party?.players[0] === seat) tellParty(room, party);
    },
  }),
);

const isOpen = ({ switches }: World) => switches.events.zuzozOdov;
const closed = () => refuse(251, 'Le Zuzoz Odov est fermé', 'The Zuzoz Odov is closed');
const taken = () => refuse(404, 'Ce défi n’est plus disponible', 'This challenge is gone');
const isPoor = ({ world }: NightRoom, { member }: Seat) => freeGigs(world, member) < LEAST;
const poor = () =>
  refuse(4, `Il te faut au moins ${LEAST} Doro`, `You need at least ${LEAST} Doro`);

/** For those who have come in, while the room is open. */
function inside(act: (call: Call, room: NightRoom, seat: Seat) => unknown) {
  // A suspension is checked first, then the switch and the seat. Someone who hasn't entered gets
  // the same answer as when the room is closed.
  return unlessSuspended((call) => {
    const room = nightRoomIn(call.world);
    const seat = room.seatOf(call.member);
    return isOpen(call.world) && seat.isInside ? act(call, room, seat) : closed();
  });
}

type Game = 'launchDuel' | 'launchJustPrice';

/**
 * The type has to match too, so the id of a chat line or of the other game finds nothing. A
 * challenge that was played or withdrawn is no longer among the lines.
 */
const open = (room: NightRoom, id: number, type: Game) =>
  room.lines.find((line) => line.id === id && line.type === type);

function launch({ member }: Call, room: NightRoom, seat: Seat, type: Game) {
  if (isPoor(room, seat)) return poor();
  // One waiting challenge per member and game; a duel and a just price may wait side by side.
  if (room.lines.some((line) => line.by === seat && line.type === type))
    return refuse(250, 'Ton défi attend déjà un adversaire', 'Your challenge is waiting already');
  const line = offer(room, seat, type);
  soon(room, 6, 11, () => {
    const other = room.someSample(seat);
    // Seconds have passed since the launch: the challenge may have been taken or withdrawn, and
    // either side may have run out of gigs.
    if (!other || !room.lines.includes(line) || isPoor(room, seat) || isPoor(room, other)) return;
    if (type === 'launchDuel') return room.tellLine(fight(room, line, other).result);
    if (justPrices(room.world).accepted.has(line.id)) return;
    // The sample member reserves like anybody else, and the launcher gets the same event as from a
    // real opponent. Their phone still has to confirm before the reservation lapses.
    accept(room, line, other);
    const told = { idUser: seat.id, idElseUser: other.id, partyID: line.id };
    room.world.connected.toMember(member.id, 'zuzozodov_acceptjustprice', told);
  });
  return { statusCode: 1, lastInsertID: line.id, lastInsertIDMsg: line.id };
}

/** A challenge goes by the id of its line. */
function offer(room: NightRoom, seat: Seat, type: Game): Line {
  const line = room.add(seat, type, '');
  // Set in a second step, because the id is known only once the line has been added.
  line.text = String(line.id);
  return line;
}

/** Should the launcher's phone say nothing, the challenge is open again. */
function accept({ world }: NightRoom, { id }: Line, by: Seat): void {
  const { accepted } = justPrices(world);
  accepted.set(id, by);
  // The reservation lasts 10 seconds. If the party has begun by then, deleting it changes nothing,
  // as the line has left the room.
  world.timers.after(10_000, () => accepted.delete(id));
}

function withdraw(room: NightRoom, line: Line): void {
  // Makes a second call harmless: phones are told of a deletion only when the line really goes.
  if (!room.lines.includes(line)) return;
  room.remove(line);
  room.tell('zuzozodov_deletejustprice', { idUser: line.by.id, partyID: line.id });
}

function fight(room: NightRoom, line: Line, seat: Seat) {
  const launcher = line.by;
  const gigs = stakeFor(room.world, launcher, seat);
  // An even chance for both: a draw below 0.5 lets the one who accepted win, the rest goes to the
  // launcher.
  const [winner, loser] = Math.random() < 0.5 ? [seat, launcher] : [launcher, seat];
  room.remove(line);
  room.settle(winner, loser, gigs);
  // Stake, winner's id, launcher's name, loser's id. If launcher 7, called Nox, loses 30 to member
  // 9, the text is '30|9|Nox|7'.
  const text = [gigs, winner.id, launcher.pseudo, loser.id].join('|');
  const result = room.add(seat, 'finishDuel', text, {
    result: resultOf([launcher, seat], winner, gigs, line.id),
    players: [launcher, seat],
  });
  // A sample member's challenge that was played makes room for a new one, so that an opponent can
  // be found again.
  if (room.isSample(launcher)) soon(room, 10, 20, () => invite(room, 'launchDuel'));
  // The answer goes to the one who accepted, so it describes the launcher as the other side.
  const { pseudo: pseudoElseUser, profileImg, anonymous: isAnonymous } = sideOf(launcher);
  const infos = { gigs, idUserWinner: winner.id, winner: winner.id };
  return { result, infos: { ...infos, pseudoElseUser, profileImg, isAnonymous } };
}

function begin(room: NightRoom, line: Line, other: Seat): JustPrice {
  const { parties } = justPrices(room.world);
  const party = new JustPrice(room, line.id, [line.by, other]);
  parties.set(line.id, party);
  // Takes the challenge off every phone, since it can no longer be accepted.
  withdraw(room, line);
  if (room.isSample(line.by)) soon(room, 30, 60, () => invite(room, 'launchJustPrice'));
  return party;
}

function tellParty({ world }: NightRoom, { players, infos: infosParty }: JustPrice): void {
  for (const { member } of players) {
    world.connected.toMember(member.id, 'zuzozodov_setPartyJustPrice', { infosParty });
  }
}

/** The party that whoever says something is in. */
function inParty({ from, world }: LiveEvent, act: (party: JustPrice, seat: Seat) => void): void {
  const member = world.members.get(from ?? 0);
  if (!member) return;
  const seat = nightRoomIn(world).seatOf(member);
  const parties = [...justPrices(world).parties.values()];
  // Old parties stay in the map, which keeps the order of insertion. The last match is therefore
  // the newest party of this player.
  const party = parties.findLast(({ players }) => players.includes(seat));
  if (party) act(party, seat);
}

function playing(act: (party: JustPrice, seat: Seat, data: Record<string, unknown>) => void) {
  return (event: LiveEvent) =>
    inParty(event, (party, seat) => act(party, seat, recordOf(dataOf(event.payload))));
}

/** Between so many seconds, as fast as sample members are now. */
function soon({ world }: NightRoom, least: number, most: number, act: () => void): void {
  // With 6, 11 and a draw of 0.5 this gives 8.5 seconds; a `pace` of 0.1 turns them into 850
  // milliseconds.
  const seconds = least + Math.random() * (most - least);
  world.timers.after(seconds * 1000 * world.switches.pace, act);
}

/**
 * The first paragraph is skipped. Without a second one the list is empty.
 */
const [, chatter = []] = paragraphs('night.txt');

/** Sample members write now and then as long as somebody looks. */
function chat(room: NightRoom): void {
  const seat = room.someSample();
  const text = anyOf(chatter);
  // Whether anyone is connected is asked when the timer fires, not when it was set.
  if (seat && text && room.here.size > 0) room.tellLine(room.add(seat, 'text', text));
}

/** One of them waits for an opponent, for each game. */
function invite(room: NightRoom, type: Game): void {
  // Sample members keep at most one challenge open per game, so several timers that end close
  // together don't pile up offers.
  const isOffered = room.lines.some((line) => line.type === type && room.isSample(line.by));
  const seat = room.someSample();
  if (seat && !isOffered) room.tellLine(offer(room, seat, type));
}

/**
 * A WeakSet notes which rooms have begun without keeping them in memory.
 */
const enlivened = new WeakSet<NightRoom>();

function enliven(room: NightRoom): void {
  if (enlivened.has(room)) return;
  enlivened.add(room);
  room.began = Date.now();
  // The last two seats that aren't hidden, the latest first.
  const [awa, ilyes] = [...room.seats.values()].filter(({ isHidden }) => !isHidden).reverse();
  if (awa) offer(room, awa, 'launchJustPrice');
  if (ilyes && awa) {
    // Leaves a finished duel among the lines, so the room looks used; the offer itself is removed
    // by `fight`.
    fight(room, offer(room, awa, 'launchDuel'), ilyes);
    offer(room, ilyes, 'launchDuel');
  }
  // One try every 25 seconds that succeeds 6 times out of 10, so roughly one line in 42 seconds
  // while someone is connected. `pace` has no part in it.
  room.world.timers.every(25_000, () => Math.random() < 0.6 && chat(room));
}

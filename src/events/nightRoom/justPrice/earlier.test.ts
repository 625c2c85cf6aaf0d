/*
 * Plays whole parties between this version's step and a small model of an earlier one, joined by a
 * pretend service. playOut builds both phones, passes their messages on with a delay, sends one
 * away and lets both guess by halving. At the end both phones must name the same winner, and
 * exactly one report must have been made. All of it shares one mocked clock, so each party has to
 * stop its timers before the next begins.
 */
import assert from 'node:assert/strict';
import { mock, test } from 'node:test';
import { tryParty } from '../../../shared/ask/tryParty';
import { hears } from './events';
import type { Game, GameAct, GameEvent } from './game';
import { goesOn, newGame, step } from './game';

// Date is mocked with the timers, as the earlier phone measures by it how long it was away.
mock.timers.enable({ apis: ['setInterval', 'setTimeout', 'Date'], now: 1e6 });

const player = (idUser: string) => ({ idUser, pseudo: idUser, profileImg: '', isAnonymous: false });
const prefix = 'ZUZOZODOV_JUST_PRICE_';

interface Phone {
  /**
   * A payload of type never lets handlers with quite different parameters fit the same interface.
   */
  hear: (event: string, payload: never) => void;
  /** The app goes to the background, and comes back. */
  front: (on: boolean) => void;
  /** Guesses, if it is the member's turn. */
  play: () => void;
  /** undefined: it goes on. */
  winner: () => string | null | undefined;
  end: () => void;
}
type Outside = {
  send: (event: string, payload: object) => void;
  report: (winner: unknown) => void;
};

type Party = Game['party'];
/**
 * As text, the way a typed guess arrives. With 625 to be found, it gives 500, then 750, then 625,
 * so the third guess hits, and that one belongs to the player who began.
 */
const half = (low: number, high: number) => String(Math.floor((low + high) / 2));

function thisPhone(party: Party, me: string, outside: Outside): Phone {
  const phone = tryParty<Game, GameEvent, GameAct>(
    { start: newGame(party, me), step, goesOn, hears },
    {
      send: outside.send,
      // Nobody is null here and 0 with the earlier phone; 0 for both makes the reports comparable.
      act: (act) => act.do === 'report' && outside.report(act.winner ?? 0),
      // A new line is played as 300 ms away, so the service also calls this member inactive
      // meanwhile.
      renew() {
        front(false);
        setTimeout(() => front(true), 300);
      },
    },
  );
  // The service drops what comes from somebody who isn't connected. So connecting comes before the
  // phone learns of its line, and disconnecting after it.
  function front(on: boolean) {
    if (on) outside.send('connect', {});
    phone.line(on);
    if (!on) outside.send('disconnect', {});
  }
  return {
    hear: phone.hear,
    front,
    // Only the turn is checked here; step itself ignores a guess during the intro, while another
    // is shown, or when the member isn't sure how it stands.
    play() {
      const { turn, low, high } = phone.state();
      if (turn === me) phone.tell({ type: 'guess', text: half(low, high) });
    },
    winner: () => (phone.state().stage === 'end' ? phone.state().winner : undefined),
    end: phone.end,
  };
}

/** One with an earlier version: it judges by itself, takes over all that it is told, and answers only whom the service has called away. */
function earlierPhone(party: Party, me: string, { send, report }: Outside): Phone {
  const other = me === party.idUser1 ? party.idUser2 : party.idUser1;
  // One object, because it is sent whole as the answer to a question and replaced whole by the
  // answer of the other.
  let now = {
    ...{ infosParty: party, timer: 20, statusPage: 0, lastNumber: 0, lastUserPlayed: '0' },
    ...{
      userTurn: party.idUser1,
      tryNB: 0,
      minNb: 1,
      maxNb: 1000,
      winnerID: null as string | null,
    },
  };
  let clock: ReturnType<typeof setTimeout> | undefined;
  // `leftAt` is 0 until the phone has been away, so the first connecting neither asks nor ends
  // anything.
  let [isSent, hasElseUserLeft, leftAt] = [false, false, 0];
  const ask = () => send(`${prefix}ASK_INFOS_CURRENT_PARTY`, { idUser: me, idElseUser: other });
  const stop = () => clearTimeout(clock);

  function end(winnerID: string | null) {
    stop();
    now = { ...now, statusPage: 2, winnerID };
  }
  // Counts from 20 down to 0 and passes the turn a second after that, so an unused turn lasts 21
  // seconds.
  function run(timer = 20) {
    stop();
    now.timer = timer;
    clock = setTimeout(() => {
      if (now.timer > 0) return run(timer - 1);
      now.userTurn = now.userTurn === me ? other : me;
      now.tryNB += 1;
      if (now.tryNB < 11) return run();
      end(null);
      // The turn has been passed by now, so this is the one whose time did not run out. pass() in
      // game.ts gets the same teller from a tick, and only one phone reports.
      if (now.userTurn === me) report(0);
    }, 1000);
  }
  setTimeout(() => {
    if (now.statusPage === 0) now.statusPage = 1;
    run();
  }, 6000);

  const heard: Record<string, (data: Record<string, string>) => void> = {
    zuzozodov_justprice_play({ idUser = '', number }) {
      const guess = Number(number);
      if (guess === party.number) {
        end(idUser);
        if (idUser === me) report(me);
        return;
      }
      // For 1350 ms only the count and the last number have moved, not the range or the turn.
      // take() in game.ts recognises this: 500 between 1 and 1000 is still being shown, so it
      // takes one off the tries and narrows the range itself.
      Object.assign(now, { lastUserPlayed: idUser, lastNumber: guess, tryNB: now.tryNB + 1 });
      setTimeout(() => {
        now.userTurn = idUser === me ? other : me;
        if (guess > party.number) now.maxNb = Math.min(now.maxNb, guess);
        else now.minNb = Math.max(now.minNb, guess);
        isSent = false;
        if (now.tryNB < 11) return run();
        end(null);
        // After a wrong last guess the guesser reports, as with 'goOn' in game.ts.
        if (idUser === me) report(0);
      }, 1350);
    },
    [`${prefix}NOTIFY_INACTIVE_USER`]({ idUser }) {
      if (now.statusPage === 2) return;
      if (idUser === me) return ask();
      // The flag does two things: it allows an answer to the other's question, and, if still set
      // after five seconds, it ends the party.
      hasElseUserLeft = true;
      setTimeout(() => {
        if (!hasElseUserLeft) return;
        end(null);
        report(0);
      }, 5000);
    },
    [`${prefix}ASK_INFOS_CURRENT_PARTY`]({ idUser }) {
      if (idUser !== other || !hasElseUserLeft) return;
      hasElseUserLeft = false;
      send(`${prefix}SENDED_INFOS_CURRENT_PARTY`, {
        idUser: me,
        idElseUser: other,
        infosParty: now,
      });
    },
    [`${prefix}SENDED_INFOS_CURRENT_PARTY`]({ idUser, infosParty }) {
      if (idUser !== other) return;
      now = infosParty as unknown as typeof now;
      isSent = false;
      // The clock starts even if the party told is over. That is why game.ts answers with 3600
      // seconds then, longer than any party here is played.
      run(now.timer);
    },
  };

  return {
    hear: (event, payload) => heard[event]?.(payload),
    front(on) {
      send(on ? 'connect' : 'disconnect', {});
      if (now.statusPage === 2) return;
      if (!on) {
        leftAt = Date.now();
        stop();
      } else if (leftAt && Date.now() - leftAt > 5000) end(null);
      else if (leftAt) ask();
    },
    play() {
      if (isSent || now.userTurn !== me || now.statusPage !== 1) return;
      isSent = true;
      const number = half(now.minNb, now.maxNb);
      const { idUser1, idUser2 } = party;
      send('zuzozodov_justprice_play', { idUser: me, idUser1, idUser2, number });
    },
    winner: () => (now.statusPage === 2 ? now.winnerID : undefined),
    end: stop,
  };
}

/**
 * A whole party between both versions. The second player has somebody call: `away` goes to the background
 * after ten seconds, for so long; nobody guesses in the first `idle` seconds.
 */
function playOut(host: 'this' | 'earlier', away: 'this' | 'earlier', seconds: number, idle = 0) {
  const party: Party = {
    ...{ idJustPrice: '7', idUser1: 'one', idUser2: 'two', gigs: 50, number: 625 },
    ...{ infosUser1: player('one'), infosUser2: player('two') },
  };
  const reports: unknown[] = [];
  const here = new Set<string>();
  const phones: Record<string, Phone> = {};
  function say(event: string, data: object, ...to: string[]) {
    // Whether somebody is connected is looked up on arrival, not on sending. The copy keeps the
    // two phones from changing one shared object, since the earlier one adopts what it is sent.
    const hear = (id: string) =>
      here.has(id) && phones[id]!.hear(event, structuredClone(data) as never);
    setTimeout(() => to.forEach(hear), 50);
  }
  const outside = (me: string): Outside => ({
    report: (winner) => reports.push(winner),
    // A guess goes to both, its sender included, who judges it only on hearing it back. A message
    // with `idElseUser` goes to that one alone.
    send(event, data) {
      if (event === 'connect') here.add(me);
      else if (event === 'disconnect') {
        here.delete(me);
        say(`${prefix}NOTIFY_INACTIVE_USER`, { idUser: me }, 'one', 'two');
      } else if (!here.has(me)) return;
      else if ('idElseUser' in data) say(event, data, String(data.idElseUser));
      else say(event, data, 'one', 'two');
    },
  });
  const isOwn = { one: host === 'this', two: host !== 'this' };
  for (const [id, own] of Object.entries(isOwn)) {
    phones[id] = (own ? thisPhone : earlierPhone)(party, id, outside(id));
  }
  // Both phones must exist before either connects, as messages are delivered by looking them up.
  Object.values(phones).forEach((phone) => phone.front(true));

  // Picked by version, not by place, so with the host varied either player can be the one who
  // leaves.
  const [leaver] = Object.entries(isOwn).find(([, own]) => own === (away === 'this'))!;
  let isAway = false;
  // Without a guess the earlier phone needs 6 seconds of intro and 11 turns of 21, or 237 in all,
  // so 260 are enough to reach the end.
  for (let second = 0; second < 260; second += 1) {
    for (let part = 0; part < 10; part += 1) mock.timers.tick(100);
    if (second === 10 || second === 10 + seconds) {
      isAway = second === 10 && seconds > 0;
      if (seconds > 0) phones[leaver]!.front(!isAway);
    }
    // Four seconds are longer than a guess is shown. Second 4 still falls into the intro, so with
    // nobody away the guesses come at 8, 12 and 16.
    if (second % 4 || second < idle) continue;
    for (const [id, phone] of Object.entries(phones)) if (!isAway || id !== leaver) phone.play();
  }
  const winners = Object.values(phones).map((phone) => phone.winner());
  Object.values(phones).forEach((phone) => phone.end());
  return { winners, reports };
}

test('a phone with an earlier version plays along, whoever is away', () => {
  for (const host of ['this', 'earlier'] as const) {
    for (const away of ['this', 'earlier'] as const) {
      for (const seconds of [0, 3, 8, 20]) {
        const { winners, reports } = playOut(host, away, seconds);
        // Who is away for longer than five seconds has left the party.
        const winner = seconds > 5 ? null : 'one';
        const why = `${host} version hosts, ${away} one is away for ${seconds} s`;
        // Comparing the whole list of reports also catches a second one, or none.
        assert.deepEqual([winners, reports], [[winner, winner], [winner ?? 0]], why);
      }
    }
    // A turn that nobody uses is none that nobody is there for.
    assert.deepEqual(playOut(host, 'this', 0, 60).reports, ['one'], `${host} version hosts`);
    // 999 lies beyond the 260 seconds played, so all eleven turns run out.
    assert.deepEqual(playOut(host, 'this', 0, 999).reports, [0], `${host} version hosts, no guess`);
  }
});

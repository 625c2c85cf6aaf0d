/*
 * Runs a word duel on top of the shared duel game and adds an event that members join. For each
 * party begin makes a Table, which play and the row timer change and which move and snapshot read.
 * A wrong word or an expired minute moves on to the next row, and whether the row is odd or even
 * decides whose turn it is. The event's handlers partly wrap those of the game.
 */
import type { Call, Feature } from '../feature';
import { refuse } from '../feature';
import { duel } from '../parties/duel';
import type { Party } from '../parties/party';
import { MINUTE } from '../time';
import { perWorld } from '../world/perWorld';
import { anyOf } from '../world/random';
import { words } from '../world/words';

const names = ['one', 'two', 'three', 'four', 'five', 'six', 'seven', 'eight'];

/** The grid as the players have filled it. */
interface Table {
  word: string;
  /**
   * Each holds what has been typed so far. Later rows stay empty until their first letter, when
   * play puts the word's initial in front.
   */
  rows: string[];
  /** From 0 on. */
  row: number;
  isFound: boolean;
  /** What a sample member types. */
  aim: string;
}
const tables = new WeakMap<Party, Table>();

const draw = () => ({ word: anyOf(words) });

const game = duel({
  name: 'veroz',
  title: 'Veroz',
  prefix: 'VEROZ',
  relays: ['NOTIFY_INACTIVE_USER'],
  // The app itself gives those ten seconds who told that they are away.
  grace: 15_000,
  draw,

  begin(party) {
    const word = String(party.start?.word);
    const rows = names.map((_, place) => (place ? '' : word.charAt(0)));
    const table: Table = { word, rows, row: 0, isFound: false, aim: '' };
    tables.set(party, table);
    // Does nothing until the first wait, so that wait can call stop without a check.
    let stop = () => {};
    const goOn = () => {
      table.row += 1;
      table.aim = '';
      wait();
    };
    /** A row whose time runs out is lost, and nobody tells the service. */
    const wait = (introduction = 0) => {
      // Ends the former row's timer; otherwise it would still fire and cost the new row its time.
      stop();
      stop = party.timers.after(MINUTE + 1000 + introduction, () => {
        // A lost row shows the initial and dots: a five-letter word with M becomes "M····".
        table.rows[table.row] = word.charAt(0).padEnd(word.length, '·');
        goOn();
        party.think();
      });
    };
    wait(4000);
    return {
      play(data, from) {
        party.tell('play', data);
        const row = table.rows[table.row];
        if (data.isEmoji || row === undefined) return;
        // XX takes the last letter away. Even if the initial goes too, the next letter brings it
        // back.
        if (data.letter === 'XX') table.rows[table.row] = row.slice(0, -1);
        else if (data.letter !== '-') {
          // The initial is set anew each time: "" and "A" give "MA", then "I" gives "MAI".
          table.rows[table.row] = word.charAt(0) + row.slice(1) + String(data.letter);
        } else if (row === word) {
          table.isFound = true;
          party.won([from]);
          stop();
        } else goOn();
      },
    };
  },

  /** Sample members type a word that begins alike, and find the right one after some rows. */
  move(party, me) {
    const table = tables.get(party);
    // Nothing to type without a table, after the word is found, past the eighth row or on the
    // other player's turn.
    if (!table || table.isFound || table.row >= names.length || !isTurnOf(me, party, table)) {
      return undefined;
    }
    const { word, rows, row } = table;
    const typed = rows[row]!;
    // The aim is kept for the whole row, as letters are sent one by one. Rows 0 to 4 get a guess,
    // and from row 5 on it is the word itself.
    table.aim ||= row > 4 ? word : guess(table);
    // An empty row and one with just the initial both continue at index 1, since play adds the
    // initial. A full row is submitted with "-".
    const letter = typed.length < word.length ? table.aim[Math.max(1, typed.length)] : '-';
    return { idColumn: 1, idRow: row + 1, letter };
  },

  snapshot(party, asker) {
    const table = tables.get(party);
    return {
      isUserTurn: !!table && isTurnOf(asker, party, table),
      timer: 30,
      partyStatus: 2,
      word: table?.word,
      activeRow: (table?.row ?? 0) + 1,
      dataCells: Object.fromEntries(names.map((name, place) => [name, table?.rows[place]])),
    };
  },
});

/** Whoever didn't open the party has the first row, and then every other one. */
const isTurnOf = (player: number, { start }: Party, { row }: Table) =>
  (Number(start?.idElseUser) === player) === (row % 2 === 0);

function guess({ word, rows }: Table): string {
  const alike = words.filter(
    (other) =>
      other[0] === word[0] &&
      other.length === word.length &&
      other !== word &&
      !rows.includes(other),
  );
  // With no fitting word left, a five-letter word with M is guessed as "MAIRE".
  return anyOf(alike) ?? word.charAt(0) + 'AIRESTONU'.slice(0, word.length - 1);
}

const joined = perWorld(() => new Set<number>());
/**
 * Looks in the game's own handlers, not in those of veroz below. So loadHome can replace the
 * handler at the same address and still call it.
 */
const ask = (script: string, call: Call) => game.members![`/app/games/veroz${script}`]!(call);

/** The word duel: members join the event first, and each party has a word of its own. */
export const veroz: Feature = {
  ...game,
  members: {
    ...game.members,

    '/app/games/verozShow.php?action=loadHome'(call) {
      const home = ask('Show.php?action=loadHome', call) as Record<'ranks' | 'rankHimself', Row[]>;
      return {
        ...home,
        statusPage: Number(joined(call.world).has(call.member.id)),
        ranks: ranked(home.ranks),
        rankHimself: ranked(home.rankHimself),
      };
    },

    '/app/games/verozActions.php?action=setParticipate'({ member, world }) {
      if (!world.switches.events.veroz) {
        return refuse(4, "Le Veroz n'a pas encore commencé", "Veroz hasn't started yet");
      }
      joined(world).add(member.id);
      return undefined;
    },

    '/app/games/verozActions.php?action=setWord'(call) {
      // The drawn word is spread last and so wins over a word in the party's answer.
      return { ...(ask('Actions.php?action=setParty', call) as object), ...draw() };
    },
  },
};

interface Row {
  id: number;
  rank: number;
  pseudo: string;
  profileImg: string;
  totalWin: number;
}

const ranked = (rows: readonly Row[]) =>
  rows
    .filter(({ totalWin }) => totalWin > 0)
    .map(({ id, rank, pseudo, profileImg, totalWin }) => ({
      id,
      rank,
      pseudo,
      profile_img: profileImg,
      cnt: totalWin,
    }));

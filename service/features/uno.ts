import type { Party } from '../parties/party';
import { room } from '../parties/room';
import type { Stop } from '../timers';
import { anyOf } from '../world/random';

/** The table as a player's phone tells it. */
interface Table {
  userTurn: unknown;
  typeCardJoker: string;
  colorCurrent: string;
  numberCurrent: unknown;
  nbCardsJokerToGive: number;
  cardsPlayed: { card: string }[];
  playersInfos: { idUser: unknown; cards: string[] }[];
}

const tables = new WeakMap<Party, Table>();
/** Ends the wait for a phone that has been asked for its table. */
const waits = new WeakMap<Party, Stop>();
/** Milliseconds that a phone has to tell it. */
const ANSWER = 2000;
const colors = ['R', 'B', 'V', 'Y'];

/** Phones play by the rules; the service passes on. Sample players look at the table of another phone. */
export const uno = room({
  name: 'uno',
  title: 'Uno',
  prefix: 'UNO',
  sizes: [2, 3, 4],
  shown: 1200,

  move(party, me) {
    const table = tables.get(party);
    if (!table || Number(table.userTurn) !== me) return undefined;
    const cards = table.playersInfos.find(({ idUser }) => Number(idUser) === me)?.cards ?? [];
    tables.delete(party);
    if (table.typeCardJoker) {
      const own = cards.map((card) => card.at(-1)!).filter((color) => colors.includes(color));
      return { indexCard: 'choosedColor', drawed: false, choosedColor: anyOf(own) ?? 'R' };
    }
    const card = anyOf(cards.filter((each) => suits(table, cards, each)));
    if (!card) return { indexCard: 0, drawed: true };
    if (cards.length === 1) party.won([me]);
    return { card, indexCard: cards.indexOf(card), drawed: false, positionCard: 'bottom' };
  },

  snapshot(party) {
    look(party);
    return { ...tables.get(party) };
  },

  begin(party) {
    party.timers.after(4500, () => look(party));
    return {
      user_play(data) {
        party.tell('user_play', data);
        if (!data.isEmoji) look(party);
      },
      SENDED_INFOS_CURRENT_PARTY(data) {
        if (!party.samples.has(Number(data.idElseUser))) {
          return party.tell('SENDED_INFOS_CURRENT_PARTY', data);
        }
        // Another phone has been asked since, and was faster.
        if (!waits.has(party)) return undefined;
        waits.get(party)!();
        waits.delete(party);
        tables.set(party, data.infosParty as Table);
        party.think();
      },
    };
  },
});

/** A sample player asks a phone, as somebody does who was away; then the next one, until one answers. */
function look(party: Party, turn = 0): void {
  const idUser = party.players.find((id) => party.samples.has(id));
  const phones = party.players.filter((id) => !party.samples.has(id));
  if (!idUser || !phones.length) return;
  const idElseUser = phones[turn % phones.length];
  party.tell('ASK_INFOS_CURRENT_PARTY', { idUser, idElseUser });
  waits.get(party)?.();
  waits.set(
    party,
    party.timers.after(ANSWER, () => look(party, turn + 1)),
  );
}

function suits(table: Table, cards: string[], card: string): boolean {
  const { colorCurrent, numberCurrent, nbCardsJokerToGive, cardsPlayed } = table;
  if (card === 'joker' || !cardsPlayed.length) return true;
  if (card === 'Plus4') return cards.length > 1;
  const face = card.slice(0, -1);
  if (card.at(-1) !== colorCurrent && face !== String(numberCurrent)) return false;
  return face === 'Plus2' ? cardsPlayed.at(-1)?.card !== 'Plus4' : !nbCardsJokerToGive;
}

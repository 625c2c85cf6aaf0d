import type { Party } from '../parties/party';
import { room } from '../parties/room';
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
const colors = ['R', 'B', 'V', 'Y'];

/** Phones play by the rules; the service passes on. Sample players look at the table of another phone. */
export const uno = room({
  name: 'uno',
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
    // A member's phone reports its own victory.
    if (cards.length === 1) party.winners = [me];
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
        tables.set(party, data.infosParty as Table);
        party.think();
      },
    };
  },
});

/** A sample player asks a phone, as somebody does who was away. */
function look(party: Party): void {
  const idUser = party.players.find((id) => party.samples.has(id));
  const idElseUser = party.players.find((id) => !party.samples.has(id));
  if (idUser && idElseUser) party.tell('ASK_INFOS_CURRENT_PARTY', { idUser, idElseUser });
}

function suits(table: Table, cards: string[], card: string): boolean {
  const { colorCurrent, numberCurrent, nbCardsJokerToGive, cardsPlayed } = table;
  if (card === 'joker' || !cardsPlayed.length) return true;
  if (card === 'Plus4') return cards.length > 1;
  const face = card.slice(0, -1);
  if (card.at(-1) !== colorCurrent && face !== String(numberCurrent)) return false;
  return face === 'Plus2' ? cardsPlayed.at(-1)?.card !== 'Plus4' : !nbCardsJokerToGive;
}

import type { Party } from '../parties/party';
import { room } from '../parties/room';
import { anyOf } from '../world/random';

const categories = [
  'Prénom',
  'Animal',
  'Pays ou ville',
  'Métier',
  'Fruit ou légume',
  'Sport',
  'Marque',
  'Célébrité',
  'Film ou série',
  'Objet',
];

/** Long enough for whoever judges to see it happen, and for a full round to be over. */
const ROUND = 66_000;

/** Since when each party looks for the words of its round. */
const begun = new WeakMap<Party, number>();

const game = room({
  name: 'bac',
  title: { FR: 'Baccalauréat', EN: 'Categories' },
  prefix: 'BAC',
  // Friends alone play it: their devices run it.
  sizes: [],

  /** Sample friends find a word for most categories, and are kind judges. */
  move(party, me) {
    const since = party.moves.findLastIndex(({ type }) => type === 'nextLetter');
    const round = party.moves.slice(since + 1);
    const { letter } = since < 0 ? settingsOf(party) : party.moves[since]!;
    const own = round.filter(({ idUser, type }) => idUser === me && type === 'word');
    if (own.length < 4) {
      const value = anyOf(endings.map((ending) => `${String(letter)}${ending}`));
      return { type: 'word', idUserSession: me, category: own.length + 1, value };
    }
    const isOver =
      round.some(({ type }) => type === 'stop') || Date.now() - begun.get(party)! > ROUND;
    const open = round.find(
      ({ type, idUserSession, category, value }) =>
        isOver &&
        type === 'word' &&
        value !== '' &&
        idUserSession !== me &&
        !round.some(
          (vote) =>
            vote.type === 'vote' &&
            vote.idUserSession === me &&
            vote.idElseUser === idUserSession &&
            vote.category === category,
        ),
    );
    if (!open) return undefined;
    const { idUserSession: idElseUser, category } = open;
    return { type: 'vote', idUserSession: me, idElseUser, category, value: 1 };
  },

  begin(party) {
    const start = () => {
      begun.set(party, Date.now());
      party.timers.after(ROUND + 1000, () => party.think());
    };
    start();
    return {
      user_play(data) {
        if (data.type === 'nextLetter') start();
        party.tell('user_play', data);
      },
    };
  },
});

const endings = ['arin', 'olette', 'umi', 'enzo', 'igrane'];

const settingsOf = ({ start }: Party) => (start?.partySettings ?? {}) as { letter?: string };

/** Its home has what the categories are drawn from. */
export const baccalaureat = {
  ...game,
  members: {
    '/app/games/bacShow.php?action=loadHome': () => ({ statusCode: 1, category: categories }),
  },
};

/*
 * Reports to the service how a just-price party ended and, when somebody has won, hands the room's
 * line about it to `tellRoom` once that line's id is known. `useReport` returns a function that
 * sends the report, repeats it after a failure and shows a toast if a win could not be reported.
 * `tellsEnd` and `wordsOf` belong together: the first recognises by its ending the message that
 * the second writes.
 */
import { trade } from '../../../shared/ask/trade';
import { useRequest } from '../../../shared/ask/useRequest';
import { duringStay } from '../../../shared/net/session';
import { record, textOrNull } from '../../../shared/net/shapes';
import { showToast } from '../../../shared/ui/Toast';
import { useTexts } from '../../../shared/words/texts';
import { lineOf, newLine, tellRoom } from '../chat';
import type { NightMessage, Party, Player, Side } from '../records';
import { path } from '../records';
import { ZuzozOdovJustPrice } from '../texts';
import { otherOf, playerOf } from './game';

/** In milliseconds. */
const pause = 3000;

const Told = record({ lastContentID: textOrNull });

/** Finds the line by which the room tells who has won; `before` the party, that message was its newest. */
export const tellsEnd =
  ({ idUser1, idUser2, number }: Party, before: number) =>
  ({ id, type, id_user, message }: NightMessage): boolean =>
    Number(id) > before &&
    type === 'finishJustPrice' &&
    [idUser1, idUser2].includes(id_user) &&
    message.endsWith(` : ${number}`);

/**
 * Tells the service who has won, or null for nobody. It may pay each report, so that after a lost answer
 * the room's line about it is looked for.
 */
export function useReport(party: Party, before: number): (winner: string | null) => Promise<void> {
  const { errorWinner } = useTexts(ZuzozOdovJustPrice);
  const isEnd = tellsEnd(party, before);
  const [send] = useRequest((winner: string | null) =>
    trade({
      path: path.actions,
      fields: {
        action: 'setPartyJustPriceWinner',
        idJustPrice: party.idJustPrice,
        winnerID: winner ?? 0,
        message: winner ? wordsOf(party, winner) : 'null',
      },
      gain: winner ? party.gigs : 0,
      shape: Told,
      unread: !winner,
      arrival: winner
        ? lineOf(before, (line) => isEnd(line) && { lastContentID: line.id })
        : undefined,
      silent: true,
      // The id may be null; without one nothing is announced, and neither is a party that nobody
      // has won.
      onDone({ lastContentID: id }) {
        if (winner && id) announce(party, winner, id);
      },
    }),
  );

  return async (winner) => {
    let reply = await send(winner);
    // With a winner there are at most four sends: the first, and one for each of `tries` 1, 2 and
    // 3 after a pause of 3000 ms. Any outcome other than `failed` ends the loop, and a report
    // without a winner is sent once.
    for (let tries = 1; winner && tries < 4 && reply?.outcome === 'failed'; tries += 1) {
      await duringStay(new Promise((resolve) => setTimeout(resolve, pause)));
      reply = await send(winner);
    }
    if (winner && reply?.outcome !== 'done') showToast(errorWinner, 'long');
  };
}

const sidesOf = (party: Party, winner: string) => ({
  won: playerOf({ party }, winner),
  lost: playerOf({ party }, otherOf({ party, me: winner })),
});

/**
 * The text must go on ending in ` : ` and the number, because `tellsEnd` looks for that. The
 * separator keeps 12 from matching a message that ends in ` : 512`.
 */
function wordsOf(party: Party, winner: string): string {
  const { won, lost } = sidesOf(party, winner);
  return `${won.pseudo} a joué contre ${lost.pseudo} et lui a volé ${party.gigs} Doro car il a trouvé le juste prix : ${party.number}`;
}

/** `id`: of the room's line about it. */
function announce(party: Party, winner: string, id: string): void {
  const { won, lost } = sidesOf(party, winner);
  const userWinInfos = sideOf(won);
  const line = { id, type: 'finishJustPrice', message: wordsOf(party, winner) };
  // `idDuel` holds the id of the just price: for `finishJustPrice`, `settled` in the room compares
  // it with a challenge's message, not with its line id.
  const result = {
    id_user_launch: party.idUser1,
    idUserWinner: winner,
    gigs: party.gigs,
    idDuel: party.idJustPrice,
    userWinInfos,
    userLoseInfos: sideOf(lost),
  };
  tellRoom(newLine(userWinInfos, line, result));
}

const sideOf = ({ idUser: id_user, pseudo, profileImg, isAnonymous: anonymous }: Player): Side => ({
  id_user,
  pseudo,
  profileImg,
  anonymous,
});

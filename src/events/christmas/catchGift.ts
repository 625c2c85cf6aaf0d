/*
 * Turns the news that a gift was caught into what the member sees: the winner's picture on the
 * gift in the air, then either the member's own claim or a toast about somebody else. The claim
 * goes out as a trade, and a chest enters the store only once that trade is done. A failed claim
 * opens a question whose first button sends the same claim again.
 */
import { vibrate } from '../../platform/haptics';
import { trade } from '../../shared/ask/trade';
import { sendRequest } from '../../shared/ask/useRequest';
import { isMe } from '../../shared/net/session';
import { dispatch } from '../../shared/state/store';
import { ask } from '../../shared/ui/Dialog';
import { showToast } from '../../shared/ui/Toast';
import { Main } from '../../shared/words/common';
import { textsNow } from '../../shared/words/texts';
import type { Caught } from './falling';
import { fallingGift, reachedFor } from './falling';
import { FallingGifts } from './texts';

/** A simple chest, by its number. */
const simple = 4;

/** Somebody has caught a gift: everybody hears who, and who it was gets it. */
export function tellCaught({ idUser, pseudo, profileImg, gift }: Caught): void {
  const inTheAir = fallingGift.get();
  // The ids are compared so that late news cannot put a winner on a gift that set off afterwards.
  if (inTheAir?.id === gift.id) fallingGift.set({ ...inTheAir, winner: profileImg });
  if (isMe(idUser)) {
    // Winning news alone is not enough: without a matching touch held here it ends with neither
    // toast nor claim. As the id is cleared before claiming, the same news arriving twice claims
    // once.
    if (reachedFor.get() !== gift.id) return;
    reachedFor.set(null);
    vibrate(50);
    claim(gift);
    return;
  }
  const { gets, gigs, oneChest, magic } = textsNow(FallingGifts);
  const what = gift.type === 'gigs' ? `${gift.value} ${gigs}` : oneChest;
  showToast(`${pseudo} ${gets} ${what} ${magic}`);
}

/** It is the member's: until the service has given it, they can ask for it again. */
function claim(gift: Caught['gift']): void {
  const texts = textsNow(FallingGifts);
  const isGigs = gift.type === 'gigs';
  sendRequest(
    trade({
      path: '/app/events/christmasGiftActions.php',
      fields: { type: 'getChristmasGiftHome', idGift: gift.id },
      unread: true,
      gain: isGigs ? gift.value : 0,
      // Doro travel as the trade's `gain`; a chest has a gain of 0 and is therefore added by hand.
      onDone() {
        if (!isGigs) dispatch({ type: 'ADD_USER_CHEST', value: simple });
        const text = isGigs
          ? `${texts.youGet} ${gift.value} ${texts.gigs} ${texts.magic}`
          : `${texts.youGet} ${texts.oneChest} ${texts.toOpen}`;
        void ask({ icon: 'gift', title: texts.congrats, text, buttons: [textsNow(Main).close] });
      },
      onFailed() {
        const { retry, cancel } = textsNow(Main);
        const question = { title: texts.notYet, text: texts.notYetDesc, buttons: [retry, cancel] };
        void ask(question).then((button) => button === 0 && claim(gift));
        return true;
      },
    }),
  );
}

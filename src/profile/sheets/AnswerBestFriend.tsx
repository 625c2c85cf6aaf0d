/*
 * Lets the member accept or refuse somebody's request to be best friends. Both buttons run the
 * same request with a different flag, and busy blocks them while it is under way. Success updates
 * the store and shows a toast; an acceptance also puts the pair's screen where the profile was. A
 * refusal by the service with the code for a vanished request clears it from the store too and
 * leaves the sheet.
 */
import { StackActions } from '@react-navigation/native';
import type { Form } from '../../shared/net/requests';
import { seenIn } from '../../shared/net/requests';
import { isMe } from '../../shared/net/session';
import { changed, record, text } from '../../shared/net/shapes';
import { navigationRef } from '../../shared/open/navigation';
import { useRequest } from '../../shared/ask/useRequest';
import { useSheet } from '../../shared/open/openSheet';
import { dispatch } from '../../shared/state/store';
import { DialogPanel } from '../../shared/ui/DialogPanel';
import { showToast } from '../../shared/ui/Toast';
import { useLanguage, useTexts } from '../../shared/words/texts';
import type { Someone } from '../feature';
import * as texts from './texts';
import { pairName } from '../../shared/people/pairNames';
import { TwoFaces } from '../../shared/people/TwoFaces';
import type { SheetProps } from '../../shared/open/names';

/** The request is gone: it was taken back, or answered elsewhere. */
const gone = 404;

/** Somebody would like to be the member's best friend. */
export default function AnswerBestFriend({ user, name }: SheetProps<'modalTreatBFF'>) {
  const words = useTexts(texts.AnswerBestFriend);
  const language = useLanguage();
  const { busy, leave } = useSheet();
  const { id, pseudo, profileImg } = user;

  // One builder serves both answers. The name and the arrival check go only with an acceptance:
  // the check reads the other's profile and tests with isMe whether the best friend named there is
  // the member. After a refusal there is no such bond to look for.
  const [answer] = useRequest((accepted: boolean) => ({
    path: '/app/social/bff/BFFActions.php',
    fields: {
      action: accepted ? 'accept' : 'refuse',
      idElseUser: id,
      name: accepted ? name : undefined,
    },
    arrival: accepted ? seenIn(friendOf(id), isMe) : undefined,
    sheet: 'closesWhenDone',
    // A refusal ends at the early return, so the steps below it run for an acceptance alone.
    onDone() {
      if (!accepted) {
        dispatch({ type: 'CLEAR_ASK_BFF_USER', value: id });
        showToast(words.refusedBFF);
        return;
      }
      // The store is filled from what the sheet was opened with, not from the answer of the
      // service. The new pair starts with no unread messages.
      const friend = { BFF_idUser: id, BFF_pseudo: pseudo, BFF_profileImg: profileImg };
      dispatch({ type: 'SET_BFF', value: { ...friend, BFF_unread: 0 } });
      dispatch({ type: 'CLEAR_NOTIFICATION_ASK_BFF' });
      showPair(user);
      showToast(`${words.nowBFF} ${pseudo}`);
    },
    // Other codes change nothing here, so the pending request stays in the store and can still be
    // answered.
    onRefused(code) {
      if (code !== gone) return;
      dispatch({ type: 'CLEAR_ASK_BFF_USER', value: id });
      leave();
    },
  }));

  return (
    <DialogPanel
      head={<TwoFaces picture={profileImg} sign="bff" />}
      title={`${pseudo} ${words.wantBFF}`}
      text={`${words.byAccept} ${pseudo} ${words.byAcceptIn} "${pairName(name, language)}", ${words.byAcceptIn2}`}
      action={{ label: words.accept, busy, onPress: () => void answer(true) }}
      others={[
        { label: words.refuse, danger: true, disabled: busy, onPress: () => void answer(false) },
      ]}
    />
  );
}

/** Who somebody's best friend is. */
const friendOf = (idUser: string): Form<string> => ({
  path: '/app/users/profileInfos.php',
  fields: { idUser },
  shape: changed(record({ BFF_idUser: text }), (infos) => infos.BFF_idUser),
  bare: true,
});

/** In the place of the profile, below the sheet: the way back leads to where that was opened. */
function showPair({ id, profileImg }: Someone): void {
  // The root state may not exist yet, in which case no profile is found and nothing moves. With
  // routes Home, Profile A, Chat, Profile B, findLast picks Profile B, and Home, Profile A and
  // Chat stay beneath the pair's screen. Both source and target are needed: without them the
  // replace would act on the focused route, which need not be the profile.
  const stack = navigationRef.getRootState();
  const profile = stack?.routes.findLast((route) => route.name === 'Profile');
  if (!profile) return;
  navigationRef.dispatch({
    ...StackActions.replace('BFF', { idElseUser: id, profileImg }),
    source: profile.key,
    target: stack?.key,
  });
}

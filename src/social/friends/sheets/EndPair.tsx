import { StackActions } from '@react-navigation/native';
import { useNavigation } from '../../../shared/open/navigation';
import type { Form } from '../../../shared/net/requests';
import { changed, number, orNull, record, there } from '../../../shared/net/shapes';
import { useRequest } from '../../../shared/ask/useRequest';
import { useSheet } from '../../../shared/open/openSheet';
import { BestFriend } from '../../../shared/state/member';
import { dispatch } from '../../../shared/state/store';
import { Main } from '../../../shared/words/common';
import { Button } from '../../../shared/ui/Button';
import { TwoFaces } from '../../../shared/people/TwoFaces';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { showToast } from '../../../shared/ui/Toast';
import { useTexts } from '../../../shared/words/texts';
import * as texts from '../texts';
import type { SheetProps } from '../../../shared/open/names';

/** They had parted before: the other one ended it, or an answer was lost. */
const gone = 404;

const Reply = record({ BFF: orNull(BestFriend) });

const Answer = record({ statusCode: there(number) });

/** Only a pair has a page. */
const pairEnded = (idElseUser: string): Form<{ BFF: null } | null> => ({
  path: '/app/social/bff/BFFShow.php',
  fields: { idElseUser },
  bare: 'always',
  shape: changed(Answer, ({ statusCode }) => (statusCode === 1 ? null : { BFF: null })),
});

/** Asks before two best friends part. */
export default function EndPair({ friend }: SheetProps<'modalBFFDelete'>) {
  const words = useTexts(texts.BFF);
  const main = useTexts(Main);
  const navigation = useNavigation();
  const { close, busy } = useSheet();
  const { id, pseudo, profileImg } = friend;

  /** Both sheets go, and the page of the pair with them. */
  function leave(next: BestFriend | null) {
    dispatch({ type: 'SET_BFF', value: next });
    navigation.dispatch(StackActions.popToTop());
  }
  const [end] = useRequest(() => ({
    path: '/app/social/bff/BFFActions.php',
    fields: { idElseUser: id, action: 'delete' },
    shape: Reply,
    arrival: { look: pairEnded(id) },
    sheet: 'stays',
    onDone({ BFF }) {
      leave(BFF);
      showToast(`${words.noLongerBFF} ${pseudo}`);
    },
    onRefused(code) {
      if (code === gone) leave(null);
    },
  }));

  return (
    <SheetPanel title={`${main.delete} ${main.the} BFF`} text={`${pseudo} ${words.deleteBFFInfo}`}>
      <TwoFaces picture={profileImg} sign="cross_red" />
      <Button full kind="danger" label={main.delete} busy={busy} onPress={() => void end()} />
      <Button full kind="quiet" label={main.cancel} disabled={busy} onPress={close} />
    </SheetPanel>
  );
}

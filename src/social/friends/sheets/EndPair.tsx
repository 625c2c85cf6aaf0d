import { StackActions } from '@react-navigation/native';
import { navigationRef } from '../../../app/navigation';
import { orNull, record } from '../../../app/net/shapes';
import { useRequest } from '../../../app/net/useRequest';
import { useSheet } from '../../../app/sheets/openSheet';
import { BestFriend } from '../../../app/store/member';
import { dispatch } from '../../../app/store/store';
import { Main } from '../../../app/texts';
import { Button } from '../../../app/ui/Button';
import { TwoFaces } from '../../../app/ui/people/TwoFaces';
import { SheetPanel } from '../../../app/ui/SheetPanel';
import { showToast } from '../../../app/ui/Toast';
import { useTexts } from '../../../app/ui/texts';
import type { SocialSheets } from '../../sheets';
import * as texts from '../texts';

const Reply = record({ BFF: orNull(BestFriend) });

/** Asks before two best friends part. */
export default function EndPair({ friend }: SocialSheets['modalBFFDelete']) {
  const words = useTexts(texts.BFF);
  const main = useTexts(Main);
  const { close, busy } = useSheet();
  const { id, pseudo, profileImg } = friend;
  const [end] = useRequest(() => ({
    path: '/app/social/bff/BFFActions.php',
    fields: { idElseUser: id, action: 'delete' },
    shape: Reply,
    sheet: 'stays',
    onDone({ BFF }) {
      dispatch({ type: 'SET_BFF', value: BFF });
      // Both sheets go, and the page of the pair with them.
      navigationRef.dispatch(StackActions.popToTop());
      showToast(`${words.noLongerBFF} ${pseudo}`);
    },
  }));

  return (
    <SheetPanel title={words.deleteBFF} text={`${pseudo} ${words.deleteBFFInfo}`}>
      <TwoFaces picture={profileImg} sign="cross_red" />
      <Button full kind="danger" label={main.delete} busy={busy} onPress={() => void end()} />
      <Button full kind="quiet" label={main.cancel} disabled={busy} onPress={close} />
    </SheetPanel>
  );
}

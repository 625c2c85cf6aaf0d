import { block } from '../../app/net/blocking';
import { useRequest } from '../../app/net/useRequest';
import { useSheet } from '../../app/sheets/openSheet';
import { DialogPanel } from '../../app/ui/DialogPanel';
import { useTexts } from '../../app/ui/texts';
import type { ProfileSheets } from '../sheets';
import * as texts from './texts';
import { TwoFaces } from '../../app/ui/people/TwoFaces';

/** Asks before somebody is blocked. */
export default function Block({ user }: ProfileSheets['modalBlockUser']) {
  const words = useTexts(texts.Block);
  const { close } = useSheet();
  const [send] = useRequest(() => block(user));

  return (
    <DialogPanel
      danger
      head={<TwoFaces picture={user.profileImg} sign="blockRed" />}
      title={`${words.block} ${user.pseudo}`}
      text={`${words.byBlocking} ${user.pseudo}, ${words.byBlocking2}`}
      action={{
        label: words.block,
        onPress() {
          close();
          void send();
        },
      }}
      cancel={close}
    />
  );
}

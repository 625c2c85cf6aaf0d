import { useRequest } from '../../../app/net/useRequest';
import { useSheet } from '../../../app/sheets/openSheet';
import { Main } from '../../../app/texts';
import { DialogPanel } from '../../../app/ui/DialogPanel';
import { useTexts } from '../../../app/ui/texts';
import { hideContentsOf } from '../requests';
import type { OptionsSheets } from '../sheets';

export default function HideAuthor({ user, content }: OptionsSheets['modalMaskUser']) {
  const texts = useTexts(Main);
  const { close } = useSheet();
  const [send] = useRequest(() => hideContentsOf(user, content));
  const name = user.pseudoUser;

  return (
    <DialogPanel
      danger
      icon="eye-off-outline"
      title={`${texts.maskUser} ${name}`}
      text={`${texts.maskUserDesc1} ${name} ${texts.maskUserDesc2}`}
      action={{
        label: texts.maskUserBtn,
        onPress() {
          close();
          void send();
        },
      }}
      cancel={close}
    />
  );
}

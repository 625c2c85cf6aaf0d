import { useRequest } from '../../../app/net/useRequest';
import { useSheet } from '../../../app/sheets/openSheet';
import { Main } from '../../../app/texts';
import { DialogPanel } from '../../../app/ui/DialogPanel';
import { useTexts } from '../../../app/ui/texts';
import { deleteRepost } from '../requests';
import type { OptionsSheets } from '../sheets';
import { Options } from '../texts';

export default function DeleteRepost({ content }: OptionsSheets['modalDeleteRepost']) {
  const texts = useTexts(Options);
  const main = useTexts(Main);
  const { close } = useSheet();
  const [send] = useRequest(() => deleteRepost(content));

  return (
    <DialogPanel
      danger
      icon="trash-can-outline"
      title={texts.deleteRepost}
      text={texts.deleteRepostConfirm}
      action={{
        label: main.delete,
        onPress() {
          close();
          void send();
        },
      }}
      cancel={close}
    />
  );
}

import { useRequest } from '../../app/net/useRequest';
import { useSheet } from '../../app/sheets/openSheet';
import { Main } from '../../app/texts';
import { DialogPanel } from '../../app/ui/DialogPanel';
import { showToast } from '../../app/ui/Toast';
import { useTexts } from '../../app/ui/texts';
import type { SettingsSheets } from '../sheets';
import { SettingsCat } from '../texts';

/** All that the member has published goes at once. */
export default function DeleteContents({ onDeleted }: SettingsSheets['modalDeleteAllContents']) {
  const texts = useTexts(SettingsCat);
  const main = useTexts(Main);
  const { close } = useSheet();
  const [send, busy] = useRequest(() => ({
    path: '/app/contents/contentDelete.php',
    fields: { type: 'allContents', idContent: 1 },
    sheet: 'closesWhenDone',
    onDone() {
      showToast(texts.deletedContents);
      onDeleted();
    },
  }));
  return (
    <DialogPanel
      danger
      icon="trash-can-outline"
      title={texts.deleteContents}
      text={texts.deleteContentsDesc}
      action={{ label: main.delete, busy, onPress: () => void send() }}
      cancel={close}
    />
  );
}

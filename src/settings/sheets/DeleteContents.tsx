import { useRequest } from '../../shared/ask/useRequest';
import { useSheet } from '../../shared/open/openSheet';
import { Main } from '../../shared/words/common';
import { DialogPanel } from '../../shared/ui/DialogPanel';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import { SettingsCat } from '../texts';
import type { SheetProps } from '../../shared/open/names';

/** All that the member has published goes at once. */
export default function DeleteContents({ onDeleted }: SheetProps<'modalDeleteAllContents'>) {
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

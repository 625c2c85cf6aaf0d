import { useRequest } from '../../../shared/ask/useRequest';
import { useSheet } from '../../../shared/open/openSheet';
import { Main } from '../../../shared/words/common';
import { DialogPanel } from '../../../shared/ui/DialogPanel';
import { useTexts } from '../../../shared/words/texts';
import { deleteRepost } from '../requests';
import { Options } from '../texts';
import type { SheetProps } from '../../../shared/open/names';

export default function DeleteRepost({ content }: SheetProps<'modalDeleteRepost'>) {
  const texts = useTexts(Options);
  const main = useTexts(Main);
  const { close, closeThen } = useSheet();
  const [send] = useRequest(() => deleteRepost(content));

  return (
    <DialogPanel
      danger
      icon="trash-can-outline"
      title={texts.deleteRepost}
      text={texts.deleteRepostConfirm}
      action={{ label: main.delete, onPress: closeThen(() => void send()) }}
      cancel={close}
    />
  );
}

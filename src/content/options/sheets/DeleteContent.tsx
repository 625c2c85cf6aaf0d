import { useRequest } from '../../../shared/ask/useRequest';
import { useSheet } from '../../../shared/open/openSheet';
import { Main } from '../../../shared/words/common';
import { DialogPanel } from '../../../shared/ui/DialogPanel';
import { useTexts } from '../../../shared/words/texts';
import { Options } from '../texts';
import type { SheetProps } from '../../../shared/open/names';

export default function DeleteContent({ name, request }: SheetProps<'modalDeleteContent'>) {
  const texts = useTexts(Options);
  const main = useTexts(Main);
  const { close, busy } = useSheet();
  const [send] = useRequest(() => ({ sheet: 'closes', ...request }));

  return (
    <DialogPanel
      danger
      icon="trash-can-outline"
      title={`${main.delete} ${name}`}
      text={`${texts.toDelete} ${name}${texts.askEnd}`}
      action={{ label: main.delete, busy, onPress: () => void send() }}
      cancel={close}
    />
  );
}

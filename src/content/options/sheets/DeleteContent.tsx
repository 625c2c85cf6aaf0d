import { useRequest } from '../../../app/net/useRequest';
import { useSheet } from '../../../app/sheets/openSheet';
import { Main } from '../../../app/texts';
import { DialogPanel } from '../../../app/ui/DialogPanel';
import { useTexts } from '../../../app/ui/texts';
import type { OptionsSheets } from '../sheets';
import { Options } from '../texts';

export default function DeleteContent({ name, request }: OptionsSheets['modalDeleteContent']) {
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

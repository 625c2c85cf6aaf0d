import type { SheetProps } from '../../../shared/open/names';
import { useSheet } from '../../../shared/open/openSheet';
import { DialogPanel } from '../../../shared/ui/DialogPanel';
import { useTexts } from '../../../shared/words/texts';
import { RazareroHome } from '../texts';

export default function CantStart({ errorCantLaunch }: SheetProps<'modalErrorRazaRero'>) {
  const { problem, backLater } = useTexts(RazareroHome);
  const { close } = useSheet();
  return (
    <DialogPanel
      icon="heart"
      title={problem}
      text={errorCantLaunch}
      action={{ label: backLater, onPress: close }}
    />
  );
}

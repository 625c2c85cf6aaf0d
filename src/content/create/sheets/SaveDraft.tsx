import { useSheet } from '../../../app/sheets/openSheet';
import { Main } from '../../../app/texts';
import { DialogPanel } from '../../../app/ui/DialogPanel';
import { useTexts } from '../../../app/ui/texts';
import { Options } from '../../options/texts';
import type { CreateSheets } from '../sheets';
import { ContentCreate } from '../texts';

/** Left with something written: is it kept? */
export default function SaveDraft({
  title,
  onSave,
  onLeave,
}: CreateSheets['modalLeaveContentCreate']) {
  const texts = useTexts(ContentCreate);
  const main = useTexts(Main);
  const { askEnd } = useTexts(Options);
  const { close } = useSheet();

  function closeThen(act: () => void) {
    close();
    act();
  }

  return (
    <DialogPanel
      icon="note-text-outline"
      title={`${texts.save} ${title}${askEnd}`}
      text={texts.saveDesc}
      action={{ label: texts.save, onPress: () => closeThen(onSave) }}
      others={[{ label: main.delete, danger: true, onPress: () => closeThen(onLeave) }]}
      cancel={close}
    />
  );
}

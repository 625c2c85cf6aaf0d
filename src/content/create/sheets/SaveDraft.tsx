import { useSheet } from '../../../shared/open/openSheet';
import { Main } from '../../../shared/words/common';
import { DialogPanel } from '../../../shared/ui/DialogPanel';
import { useTexts } from '../../../shared/words/texts';
import { Options } from '../../options/texts';
import { ContentCreate } from '../texts';
import type { SheetProps } from '../../../shared/open/names';

/** Left with something written: is it kept? */
export default function SaveDraft({
  title,
  onSave,
  onLeave,
}: SheetProps<'modalLeaveContentCreate'>) {
  const texts = useTexts(ContentCreate);
  const main = useTexts(Main);
  const { askEnd } = useTexts(Options);
  const { close, closeThen } = useSheet();

  return (
    <DialogPanel
      icon="note-text-outline"
      title={`${texts.save} ${title}${askEnd}`}
      text={texts.saveDesc}
      action={{ label: texts.save, onPress: closeThen(onSave) }}
      others={[{ label: main.delete, danger: true, onPress: closeThen(onLeave) }]}
      cancel={close}
    />
  );
}

import { useRequest } from '../../shared/ask/useRequest';
import type { SheetProps } from '../../shared/open/names';
import { useSheet } from '../../shared/open/openSheet';
import { DialogPanel } from '../../shared/ui/DialogPanel';
import { showToast } from '../../shared/ui/Toast';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { actOn, kinds } from '../kinds';
import { lookAmongOwn, quizzesChanged } from '../records';

export default function Delete({ kind: key, id, onDeleted }: SheetProps<'modalQuizzDelete'>) {
  const kind = kinds[key];
  const { deleteIt, deleteText, deleted } = useTexts(kind.texts);
  const main = useTexts(Main);
  const { close } = useSheet();
  const [remove, removing] = useRequest(() => ({
    // The service takes the quiz by this name.
    ...actOn(kind, kind.act.remove, { questionID: id }),
    arrival: {
      look: lookAmongOwn(kind, (own) => own.every((quiz) => quiz.id !== id) || null),
    },
    sheet: 'closesWhenDone',
    onDone() {
      showToast(deleted);
      quizzesChanged.send({ kind: key, gone: id });
      onDeleted();
    },
  }));
  return (
    <DialogPanel
      danger
      icon="trash-can-outline"
      title={deleteIt}
      text={deleteText}
      action={{ label: main.delete, busy: removing, onPress: () => void remove() }}
      cancel={close}
    />
  );
}

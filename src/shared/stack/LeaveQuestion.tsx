import type { SheetProps } from '../open/names';
import { useSheet } from '../open/openSheet';
import { DialogPanel } from '../ui/DialogPanel';
import { OnColor } from '../ui/OnColor';
import { GameWords } from '../words/games';
import { useTexts } from '../words/texts';

export default function LeaveQuestion({
  title,
  text,
  leave,
  stay,
  dark,
}: SheetProps<'modalLeavePrevent'>) {
  const texts = useTexts(GameWords);
  const { closeThen } = useSheet();
  const leaving = { label: texts.leave, onPress: closeThen(leave) };
  const staying = {
    label: stay?.label ?? texts.cancel,
    onPress: closeThen(() => stay?.onPress?.()),
  };
  // Where something can be saved, that is what is meant first.
  const [first, last] = stay?.onPress ? [staying, leaving] : [leaving, staying];
  const panel = (
    <DialogPanel
      danger={first === leaving}
      icon="exit-to-app"
      title={title ?? texts.leaveGame}
      text={text}
      action={first}
      cancel={last.onPress}
      cancelLabel={last.label}
    />
  );
  return dark ? <OnColor>{panel}</OnColor> : panel;
}

import type { SheetProps } from '../open/names';
import { useSheet } from '../open/openSheet';
import { OptionRow } from '../ui/OptionRow';
import { SheetPanel } from '../ui/SheetPanel';
import { Main } from '../words/common';
import { useTexts } from '../words/texts';
import { Chat } from './texts';

/** For a message that hasn't arrived. */
export default function FailedMessage({ again, remove }: SheetProps<'modalOptionsMsgError'>) {
  const texts = useTexts(Chat);
  const main = useTexts(Main);
  const { closeThen } = useSheet();
  return (
    <SheetPanel title="Message">
      <OptionRow icon="refresh" label={texts.reSend} onPress={closeThen(again)} />
      <OptionRow icon="trash-can-outline" danger label={main.delete} onPress={closeThen(remove)} />
    </SheetPanel>
  );
}

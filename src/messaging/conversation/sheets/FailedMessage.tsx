import type { SheetProps } from '../../../shared/open/names';
import { useSheet } from '../../../shared/open/openSheet';
import { OptionRow } from '../../../shared/ui/OptionRow';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { Main } from '../../../shared/words/common';
import { useTexts } from '../../../shared/words/texts';
import { MessagesContent } from '../texts';

/** For a message that hasn't arrived. */
export default function FailedMessage({ again, remove }: SheetProps<'modalOptionsMsgError'>) {
  const texts = useTexts(MessagesContent);
  const main = useTexts(Main);
  const { close } = useSheet();
  const then = (act: () => void) => () => {
    close();
    act();
  };
  return (
    <SheetPanel title="Message">
      <OptionRow icon="refresh" label={texts.reSend} onPress={then(again)} />
      <OptionRow icon="trash-can-outline" danger label={main.delete} onPress={then(remove)} />
    </SheetPanel>
  );
}

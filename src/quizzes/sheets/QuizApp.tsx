import { openLink } from '../../platform/browser';
import { settings } from '../../platform/settings';
import type { SheetProps } from '../../shared/open/names';
import { useSheet } from '../../shared/open/openSheet';
import { DialogPanel } from '../../shared/ui/DialogPanel';
import { Picture } from '../../shared/ui/pictures/Picture';
import { useTexts } from '../../shared/words/texts';
import { QuizApp as texts } from '../texts';

/** Who likes quizzes may like the maker's other app too. */
export default function QuizApp({ title }: SheetProps<'modalAdsZephlor'>) {
  const words = useTexts(texts);
  const { close, closeThen } = useSheet();
  return (
    <DialogPanel
      head={<Picture name="tandrixo" size={96} />}
      title={`${words.doYouLike} ${title} ${words.here}`}
      text={`${words.willLove}\n\n${words.text}`}
      action={{
        label: words.download,
        onPress: closeThen(() => void openLink(settings.quizAppPage)),
      }}
      cancel={close}
      cancelLabel={words.noThanks}
    />
  );
}

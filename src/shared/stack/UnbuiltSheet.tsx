import { DialogPanel } from '../ui/DialogPanel';
import { Shell } from '../words/common';
import { useTexts } from '../words/texts';
import { useSheet } from '../open/openSheet';

/** Stands in for the sheets that aren't built yet; `npm run unbuilt` lists them. */
export function UnbuiltSheet({ name }: { name: string }) {
  const texts = useTexts(Shell);
  const { close } = useSheet();
  return <DialogPanel icon="hammer-wrench" title={texts.soon} text={name} cancel={close} />;
}

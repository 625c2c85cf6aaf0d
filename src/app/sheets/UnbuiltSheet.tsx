import { DialogPanel } from '../ui/DialogPanel';
import { Shell } from '../texts';
import { useTexts } from '../ui/texts';
import { useSheet } from './openSheet';

/** Stands in for the sheets that aren't built yet; `npm run unbuilt` lists them. */
export function UnbuiltSheet({ name }: { name: string }) {
  const texts = useTexts(Shell);
  const { close } = useSheet();
  return <DialogPanel icon="hammer-wrench" title={texts.soon} text={name} cancel={close} />;
}

import type { SheetProps } from '../../../shared/open/names';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { useTexts } from '../../../shared/words/texts';
import * as texts from '../texts';
import { Options } from './Options';

/** What can be done with the picture behind a profile. */
export default function CoverOptions(props: SheetProps<'modalOptionsProfileCoverEdit'>) {
  const words = useTexts(texts.ProfileEdit);
  return (
    <SheetPanel title={words.coverPhoto}>
      <Options {...props} moving={{ icon: 'file-gif-box', label: words.editGIFProfileCover }} />
    </SheetPanel>
  );
}

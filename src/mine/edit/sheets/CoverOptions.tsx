import type { SheetProps } from '../../../shared/open/names';
import { useSheet } from '../../../shared/open/openSheet';
import { chooseMedia } from '../../../shared/media/chooseMedia';
import { OptionRow } from '../../../shared/ui/OptionRow';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { Main } from '../../../shared/words/common';
import { useTexts } from '../../../shared/words/texts';
import { chooseGIF } from '../chooseGIF';
import type { Kept } from '../draft';
import * as texts from '../texts';

/** What can be done with the picture behind a profile. */
export default function CoverOptions({
  hasCover,
  onChange,
}: SheetProps<'modalOptionsProfileCoverEdit'>) {
  const words = useTexts(texts.ProfileEdit);
  const main = useTexts(Main);
  const { close } = useSheet();

  function put(profileCover: Kept) {
    close();
    onChange({ profileCover });
  }
  const take = async (choosing: Promise<Kept>) => {
    const cover = await choosing;
    if (cover) put(cover);
  };

  return (
    <SheetPanel title={words.coverPhoto}>
      <OptionRow
        icon="file-gif-box"
        label={words.editGIFProfileCover}
        onPress={() => void take(chooseGIF())}
      />
      <OptionRow
        icon={hasCover ? 'pencil-outline' : 'image-plus'}
        label={hasCover ? words.edit : words.choosePicture}
        onPress={() => void take(chooseMedia({ crop: 'free' }))}
      />
      {hasCover && (
        <OptionRow danger icon="trash-can-outline" label={main.delete} onPress={() => put(null)} />
      )}
    </SheetPanel>
  );
}

import type { SheetProps } from '../../../shared/open/names';
import { useSheet } from '../../../shared/open/openSheet';
import { useStore } from '../../../shared/state/store';
import { OptionRow } from '../../../shared/ui/OptionRow';
import { Picture } from '../../../shared/ui/pictures/Picture';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { showToast } from '../../../shared/ui/Toast';
import { Main } from '../../../shared/words/common';
import { useTexts } from '../../../shared/words/texts';
import { chooseGIF } from '../chooseGIF';
import * as texts from '../texts';

/** What can be done with one of the three pictures. */
export default function PictureOptions({
  place,
  hasPicture,
  onChoose,
  onChange,
}: SheetProps<'modalOptionsProfileImgEdit'>) {
  const words = useTexts(texts.ProfileEdit);
  const main = useTexts(Main);
  const { close } = useSheet();
  const isVIP = useStore((state) => state.profileUpdate.isVIPUser);

  async function animate() {
    if (!isVIP) return showToast(words.needVIP);
    const gif = await chooseGIF();
    if (!gif) return;
    close();
    onChange(gif);
  }

  return (
    <SheetPanel title={`${words.profilePicture} ${place}`}>
      {place === 1 && (
        <OptionRow
          icon={<Picture name="vip" size={25} />}
          label={words.editVideo}
          onPress={() => void animate()}
        />
      )}
      <OptionRow
        icon={hasPicture ? 'pencil-outline' : 'image-plus'}
        label={hasPicture ? words.edit : words.choosePicture}
        onPress={() => {
          close();
          onChoose();
        }}
      />
      {hasPicture && (
        <OptionRow
          danger
          icon="trash-can-outline"
          label={main.delete}
          onPress={() => {
            close();
            onChange(null);
          }}
        />
      )}
    </SheetPanel>
  );
}

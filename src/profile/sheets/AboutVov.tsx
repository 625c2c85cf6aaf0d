/*
 * Shows a dialog with two explanatory texts and one button. The first text fills the panel's own
 * text slot, and the second is passed as a child in a quiet colour. It takes no props and sends no
 * request; its button only closes it.
 */
import { useSheet } from '../../shared/open/openSheet';
import { Main } from '../../shared/words/common';
import { DialogPanel } from '../../shared/ui/DialogPanel';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import * as texts from './texts';

/** Tells once how to send a Vov. */
export default function AboutVov() {
  const { understand } = useTexts(Main);
  const { vovUser, vovUserDesc, vovUserDesc2 } = useTexts(texts.AboutVov);
  const { close } = useSheet();
  return (
    <DialogPanel
      icon={<Picture name="vov" size={36} />}
      title={vovUser}
      text={vovUserDesc}
      action={{ label: understand, onPress: close }}
    >
      <Text color="quiet" center style={{ marginTop: 8 }}>
        {vovUserDesc2}
      </Text>
    </DialogPanel>
  );
}

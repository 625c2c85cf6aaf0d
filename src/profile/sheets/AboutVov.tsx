import { useSheet } from '../../app/sheets/openSheet';
import { Main } from '../../app/texts';
import { DialogPanel } from '../../app/ui/DialogPanel';
import { Picture } from '../../app/ui/pictures/Picture';
import { Text } from '../../app/ui/Text';
import { useTexts } from '../../app/ui/texts';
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

import { useSheet } from '../../../app/sheets/openSheet';
import { Main } from '../../../app/texts';
import { DialogPanel } from '../../../app/ui/DialogPanel';
import { Text } from '../../../app/ui/Text';
import { useTexts } from '../../../app/ui/texts';
import { SeeAnswer } from '../texts';

/** Tells once that the answers of others can be seen. */
export default function AboutAnswers() {
  const { understand } = useTexts(Main);
  const { seeOther, seeOtherDesc } = useTexts(SeeAnswer);
  const { close } = useSheet();
  return (
    <DialogPanel
      icon={<Text style={{ fontSize: 32, lineHeight: 40 }}>👁️</Text>}
      title={seeOther}
      text={seeOtherDesc}
      action={{ label: understand, onPress: close }}
    />
  );
}

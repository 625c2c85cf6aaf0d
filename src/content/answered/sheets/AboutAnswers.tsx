import { useSheet } from '../../../shared/open/openSheet';
import { Main } from '../../../shared/words/common';
import { DialogPanel } from '../../../shared/ui/DialogPanel';
import { Text } from '../../../shared/ui/Text';
import { useTexts } from '../../../shared/words/texts';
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

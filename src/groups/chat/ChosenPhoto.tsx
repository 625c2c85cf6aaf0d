import { ChosenMedia } from '../../shared/chat/ChosenMedia';
import type { SheetProps } from '../../shared/open/names';
import { useTexts } from '../../shared/words/texts';
import { GroupHome } from '../texts';

export default function ChosenPhoto(props: SheetProps<'modalMediaChooseGroup'>) {
  const { sendMedia, confirmSendMedia } = useTexts(GroupHome);
  return <ChosenMedia title={sendMedia} text={confirmSendMedia} {...props} />;
}

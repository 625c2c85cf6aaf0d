import { ChosenMedia as Chosen } from '../../../shared/chat/ChosenMedia';
import type { SheetProps } from '../../../shared/open/names';
import { useTexts } from '../../../shared/words/texts';
import { MessagesContent } from '../texts';

export default function ChosenMedia(props: SheetProps<'modalMediaChooseMessages'>) {
  const { mediaSend, mediaSendConfirm } = useTexts(MessagesContent);
  return <Chosen title={mediaSend} text={mediaSendConfirm} {...props} />;
}

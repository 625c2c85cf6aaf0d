import { gradeIn } from '../../../shared/state/grades';
import type { SheetProps } from '../../../shared/open/names';
import { useStore } from '../../../shared/state/store';
import { Picture } from '../../../shared/ui/pictures/Picture';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { useTexts } from '../../../shared/words/texts';
import * as texts from '../texts';
import { Options } from './Options';

/** What can be done with one of the three pictures. The first one may move, for V.I.P members. */
export default function PictureOptions({
  place,
  ...props
}: SheetProps<'modalOptionsProfileImgEdit'>) {
  const words = useTexts(texts.ProfileEdit);
  const isVIP = useStore(gradeIn) === 'vip';
  const moving = {
    icon: <Picture name="vip" size={25} />,
    label: words.editVideo,
    refusal: isVIP ? undefined : words.needVIP,
  };
  return (
    <SheetPanel title={`${words.profilePicture} ${place}`}>
      <Options {...props} moving={place === 1 ? moving : undefined} />
    </SheetPanel>
  );
}

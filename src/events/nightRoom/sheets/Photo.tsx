import ChosenMedia from '../../../shared/chat/ChosenMedia';
import type { SheetProps } from '../../../shared/open/names';
import { useTexts } from '../../../shared/words/texts';
import { OnNight } from '../Night';
import { ZuzozOdov } from '../texts';

/** Before the whole room sees it. */
export default function Photo(props: SheetProps<'modalZuzozOdovPhoto'>) {
  const { addPhoto, sendPhotoDesc } = useTexts(ZuzozOdov);
  return (
    <OnNight>
      <ChosenMedia title={addPhoto} text={sendPhotoDesc} {...props} />
    </OnNight>
  );
}

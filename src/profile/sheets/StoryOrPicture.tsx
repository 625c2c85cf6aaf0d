/*
 * Offers two ways on from a member's face: their stories, or their profile picture. The first is a
 * change of route made here, the second is left to the onShowPicture that the opener passed in.
 */
import { useNavigation } from '../../shared/open/navigation';
import { useSheet } from '../../shared/open/openSheet';
import { Face } from '../../shared/ui/Face';
import { OptionRow } from '../../shared/ui/OptionRow';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { useTexts } from '../../shared/words/texts';
import * as texts from './texts';
import type { SheetProps } from '../../shared/open/names';

/** Behind the face of a member who has stories. */
export default function StoryOrPicture({ user, onShowPicture }: SheetProps<'modalOptionsProfile'>) {
  const words = useTexts(texts.StoryOrPicture);
  // The stories are opened with replace, so StoriesShow takes the place of the current route
  // instead of being stacked on it. The picture goes through closeThen, which makes the press
  // handler from onShowPicture.
  const navigation = useNavigation();
  const { closeThen } = useSheet();

  return (
    <SheetPanel title={words.show}>
      <OptionRow
        icon="camera"
        label={words.seeStory}
        onPress={() => navigation.replace('StoriesShow', { idUser: user.id })}
      />
      <OptionRow
        icon={<Face picture={user.profileImg} size={25} />}
        label={words.showPP}
        onPress={closeThen(onShowPicture)}
      />
    </SheetPanel>
  );
}

import { useNavigation } from '../../app/navigation';
import { useSheet } from '../../app/sheets/openSheet';
import { Face } from '../../app/ui/Face';
import { OptionRow } from '../../app/ui/OptionRow';
import { SheetPanel } from '../../app/ui/SheetPanel';
import { useTexts } from '../../app/ui/texts';
import type { ProfileSheets } from '../sheets';
import * as texts from './texts';

/** Behind the face of a member who has stories. */
export default function StoryOrPicture({
  user,
  onShowPicture,
}: ProfileSheets['modalOptionsProfile']) {
  const words = useTexts(texts.StoryOrPicture);
  const navigation = useNavigation();
  const { close } = useSheet();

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
        onPress={() => {
          close();
          onShowPicture();
        }}
      />
    </SheetPanel>
  );
}

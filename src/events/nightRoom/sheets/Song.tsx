import SongPicker from '../../../shared/media/SongPicker';
import type { SheetProps } from '../../../shared/open/names';
import { OnNight } from '../Night';

/** What the whole room is to hear. */
export default function Song(props: SheetProps<'modalZuzozOdovSong'>) {
  return (
    <OnNight>
      <SongPicker {...props} />
    </OnNight>
  );
}

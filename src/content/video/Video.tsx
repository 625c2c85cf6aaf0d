import type { ScreenProps } from '../../shared/open/names';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import { FilmPlayer } from './FilmPlayer';
import { Film } from './texts';

export default function Video({ route, navigation }: ScreenProps<'Video'>) {
  const { folder, caption } = route.params;
  const texts = useTexts(Film);

  return (
    <FilmPlayer
      folder={folder}
      caption={caption}
      onMissing={() => {
        showToast(caption?.datepoll === '1s' ? texts.processing : texts.unplayable);
        navigation.goBack();
      }}
    />
  );
}

import type { ScreenProps } from '../../shared/open/names';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import { FilmPlayer } from './FilmPlayer';
import { Film } from './texts';

export default function Video({ route, navigation }: ScreenProps<'Video'>) {
  const { url, userInfo } = route.params;
  const texts = useTexts(Film);

  return (
    <FilmPlayer
      folder={url}
      caption={userInfo}
      onMissing={() => {
        showToast(userInfo?.datepoll === '1s' ? texts.processing : texts.unplayable);
        navigation.goBack();
      }}
    />
  );
}

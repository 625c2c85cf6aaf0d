import type { ScreenProps } from '../../app/navigation';
import { showToast } from '../../app/ui/Toast';
import { useTexts } from '../../app/ui/texts';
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

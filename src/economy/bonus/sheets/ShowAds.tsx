import { useNavigation } from '../../../shared/open/navigation';
import { useSheet } from '../../../shared/open/openSheet';
import { Picture } from '../../../shared/ui/pictures/Picture';
import { PromptCard } from '../../../shared/ui/PromptCard';
import { useTexts } from '../../../shared/words/texts';
import { GigsBuy } from '../texts';

/** Offers Doro for an ad. */
export default function ShowAds() {
  const texts = useTexts(GigsBuy);
  const navigation = useNavigation();
  const { close } = useSheet();
  return (
    <PromptCard
      gradient={['rgb(18, 104, 130)', 'rgb(22, 82, 112)']}
      picture={<Picture name="chestIcons/gigs" size={70} />}
      title={texts.winGigs}
      text={texts.winGigsDesc}
      action={{
        label: texts.winGigsBtn,
        onPress: () => navigation.replace('GigsBuy', { launchAd: true }),
      }}
      onLater={close}
    />
  );
}

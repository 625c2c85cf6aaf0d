import { useSheet } from '../../../shared/open/openSheet';
import { Main } from '../../../shared/words/common';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { useTexts } from '../../../shared/words/texts';
import type { Visibility } from '../form';
import { ContentCreate } from '../texts';
import { TileRow } from '../TileRow';
import type { SheetProps } from '../../../shared/open/names';

export default function ChooseVisibility({
  visibility,
  onChoose,
}: SheetProps<'modalContentCreateParamsPrivate'>) {
  const texts = useTexts(ContentCreate);
  const main = useTexts(Main);
  const { close } = useSheet();

  function choose(chosen: Visibility) {
    close();
    // Chosen again, "anonymous" is taken back.
    onChoose(chosen === 'anonymous' && visibility === 'anonymous' ? 'open' : chosen);
  }

  return (
    <SheetPanel title={texts.contentVisibility}>
      <TileRow
        icon="earth"
        color="rgb(14, 42, 71)"
        label={main.public}
        description={texts.publicDesc}
        checked={visibility === 'open' || visibility === 'public'}
        onPress={() => choose('public')}
      />
      <TileRow
        icon="lock"
        color="rgb(221, 80, 59)"
        label={main.private}
        description={texts.privateDesc}
        checked={visibility === 'private'}
        onPress={() => choose('private')}
      />
      <TileRow
        icon="incognito"
        color="rgb(160, 0, 98)"
        label={main.anonymous}
        description={texts.anonymousDesc}
        checked={visibility === 'anonymous'}
        onPress={() => choose('anonymous')}
      />
    </SheetPanel>
  );
}

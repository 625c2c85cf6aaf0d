import { useSheet } from '../../../app/sheets/openSheet';
import { Main } from '../../../app/texts';
import { SheetPanel } from '../../../app/ui/SheetPanel';
import { useTexts } from '../../../app/ui/texts';
import type { Visibility } from '../form';
import type { CreateSheets } from '../sheets';
import { ContentCreate } from '../texts';
import { TileRow } from '../TileRow';

export default function ChooseVisibility({
  visibility,
  onChoose,
}: CreateSheets['modalContentCreateParamsPrivate']) {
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

import { useNavigation } from '../../../shared/open/navigation';
import { Main } from '../../../shared/words/common';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { useTexts } from '../../../shared/words/texts';
import type { Kind } from '../form';
import { Suite } from '../texts';
import { TileRow } from '../TileRow';
import type { SheetProps } from '../../../shared/open/names';

/** Adds a further content under one's own. */
export default function Continue({ content }: SheetProps<'modalContentSuite'>) {
  const texts = useTexts(Suite);
  const main = useTexts(Main);
  const navigation = useNavigation();
  const write = (typeContent: Kind) => () =>
    navigation.replace('contentCreate', { typeContent, continued: content });

  return (
    <SheetPanel title={texts.createSuite} text={texts.createSuiteDesc}>
      <TileRow
        icon="image-multiple"
        color="rgb(160, 0, 98)"
        label={main.pollPhotos}
        onPress={write('poll_photos')}
      />
      <TileRow
        icon="text-box"
        color="rgb(92, 21, 142)"
        label={main.post}
        onPress={write('opinion')}
      />
      <TileRow
        icon="chart-box"
        color="rgb(249, 0, 102)"
        label={main.poll}
        onPress={write('poll')}
      />
    </SheetPanel>
  );
}

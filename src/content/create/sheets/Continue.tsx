import { useNavigation } from '../../../shared/open/navigation';
import { Main } from '../../../shared/words/common';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { useTexts } from '../../../shared/words/texts';
import { Names } from '../../options/texts';
import type { Kind } from '../form';
import { Suite } from '../texts';
import { TileRow } from '../TileRow';
import type { SheetProps } from '../../../shared/open/names';

/** Adds a further content under one's own. */
export default function Continue({ content }: SheetProps<'modalContentSuite'>) {
  const texts = useTexts(Suite);
  const main = useTexts(Main);
  const poll = useTexts(Names.poll).the;
  const post = useTexts(Names.opinion).the;
  const navigation = useNavigation();
  const write = (typeContent: Kind, title: string) => () =>
    navigation.replace('contentCreate', { typeContent, title, continued: content });

  return (
    <SheetPanel title={texts.createSuite} text={texts.createSuiteDesc}>
      <TileRow
        icon="image-multiple"
        color="rgb(160, 0, 98)"
        label={main.pollPhotos}
        onPress={write('poll_photos', poll)}
      />
      <TileRow
        icon="text-box"
        color="rgb(92, 21, 142)"
        label={main.post}
        onPress={write('opinion', post)}
      />
      <TileRow
        icon="chart-box"
        color="rgb(249, 0, 102)"
        label={main.poll}
        onPress={write('poll', poll)}
      />
    </SheetPanel>
  );
}

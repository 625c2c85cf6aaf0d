import { useNavigation } from '../../../app/navigation';
import { Main } from '../../../app/texts';
import { SheetPanel } from '../../../app/ui/SheetPanel';
import { useTexts } from '../../../app/ui/texts';
import { Names } from '../../options/texts';
import type { Kind } from '../form';
import type { CreateSheets } from '../sheets';
import { Suite } from '../texts';
import { TileRow } from '../TileRow';

/** Adds a further content under one's own. */
export default function Continue({ content }: CreateSheets['modalContentSuite']) {
  const texts = useTexts(Suite);
  const main = useTexts(Main);
  const poll = useTexts(Names.poll).the;
  const post = useTexts(Names.opinion).the;
  const navigation = useNavigation();
  const write = (typeContent: Kind, title: string) => () =>
    navigation.replace('contentCreate', { typeContent, title, suite: content });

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

import { Loaded } from '../../../shared/ask/Loaded';
import { useLoaded } from '../../../shared/ask/useLoaded';
import type { SheetProps } from '../../../shared/open/names';
import { useSheet } from '../../../shared/open/openSheet';
import { OptionRow } from '../../../shared/ui/OptionRow';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { useTexts } from '../../../shared/words/texts';
import { titled } from '../../records';
import { Categories, path } from '../records';
import { QuizzCreate } from '../texts';

/** What a question is about. */
export default function Category({ chosen, onPick }: SheetProps<'modalVQuizCategory'>) {
  const { category: title } = useTexts(QuizzCreate);
  const { closeThen } = useSheet();
  const loaded = useLoaded({ path, fields: { type: 'getAllCategory' }, shape: Categories });
  return (
    <SheetPanel title={title}>
      <Loaded of={loaded}>
        {({ dataCategory }) =>
          dataCategory.map((category) => (
            <OptionRow
              key={category}
              label={titled(category)}
              checked={category === chosen}
              onPress={closeThen(() => onPick(category))}
            />
          ))
        }
      </Loaded>
    </SheetPanel>
  );
}

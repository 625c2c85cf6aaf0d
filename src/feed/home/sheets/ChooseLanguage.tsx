import { useSheet } from '../../../shared/open/openSheet';
import { useStore } from '../../../shared/state/store';
import { OptionRow } from '../../../shared/ui/OptionRow';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { Text } from '../../../shared/ui/Text';
import { useTexts } from '../../../shared/words/texts';
import { Home } from '../texts';
import type { SheetProps } from '../../../shared/open/names';

/** The languages of the contents in the feeds. */
export default function ChooseLanguage({ onChoose }: SheetProps<'modalLangageChoose'>) {
  const texts = useTexts(Home);
  const { close } = useSheet();
  const everyLanguage = useStore(
    (state) => state.profileUpdate.userInfos.langPreference === 'global',
  );
  const choose = (choice: 'EN' | 'all') => () => {
    onChoose(choice);
    close();
  };

  return (
    <SheetPanel title={texts.languageToShow}>
      <OptionRow
        icon={<Text style={flag}>🇬🇧</Text>}
        label="English"
        checked={!everyLanguage}
        onPress={choose('EN')}
      />
      <OptionRow
        icon="earth"
        label={texts.allLanguages}
        checked={everyLanguage}
        onPress={choose('all')}
      />
    </SheetPanel>
  );
}

const flag = { fontSize: 22, lineHeight: 28 };

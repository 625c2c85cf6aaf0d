import { useSheet } from '../../../app/sheets/openSheet';
import { useStore } from '../../../app/store/store';
import { OptionRow } from '../../../app/ui/OptionRow';
import { SheetPanel } from '../../../app/ui/SheetPanel';
import { Text } from '../../../app/ui/Text';
import { useTexts } from '../../../app/ui/texts';
import type { HomeSheets } from '../sheets';
import { Home } from '../texts';

/** The languages of the contents in the feeds. */
export default function ChooseLanguage({ onChoose }: HomeSheets['modalLangageChoose']) {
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

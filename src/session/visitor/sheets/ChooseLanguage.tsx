import { useSheet } from '../../../app/sheets/openSheet';
import { OptionRow } from '../../../app/ui/OptionRow';
import { SheetPanel } from '../../../app/ui/SheetPanel';
import { Text } from '../../../app/ui/Text';
import type { Language } from '../../../app/ui/texts';
import { Register } from '../texts';
import type { VisitorSheets } from '../sheets';

const languages: { code: Language; name: string; flag: string }[] = [
  { code: 'EN', name: 'English', flag: '🇬🇧' },
  { code: 'FR', name: 'Français', flag: '🇫🇷' },
];

export default function ChooseLanguage({
  language,
  onChoose,
}: VisitorSheets['modalLangageChooseRegister']) {
  const { close } = useSheet();
  return (
    <SheetPanel title={Register[language].chooseLanguage}>
      {languages.map(({ code, name, flag }) => (
        <OptionRow
          key={code}
          icon={<Text size="screen">{flag}</Text>}
          label={name}
          checked={code === language}
          onPress={() => {
            onChoose(code);
            close();
          }}
        />
      ))}
    </SheetPanel>
  );
}

import { useSheet } from '../../../shared/open/openSheet';
import { OptionRow } from '../../../shared/ui/OptionRow';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { Text } from '../../../shared/ui/Text';
import type { Language } from '../../../shared/words/texts';
import { Register } from '../texts';
import type { SheetProps } from '../../../shared/open/names';

const languages: { code: Language; name: string; flag: string }[] = [
  { code: 'EN', name: 'English', flag: '🇬🇧' },
  { code: 'FR', name: 'Français', flag: '🇫🇷' },
];

export default function ChooseLanguage({
  language,
  onChoose,
}: SheetProps<'modalLangageChooseRegister'>) {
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

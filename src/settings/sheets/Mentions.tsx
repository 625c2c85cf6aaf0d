import { useTexts } from '../../shared/words/texts';
import { SettingsCat } from '../texts';
import { PrivacyChoice } from './PrivacyChoice';
import type { SheetProps } from '../../shared/open/names';

export default function Mentions(props: SheetProps<'modalPrivacyMentions'>) {
  const texts = useTexts(SettingsCat);
  return (
    <PrivacyChoice
      {...props}
      title={texts.mentions}
      text={texts.mentionDesc}
      choices={[texts.everyone, texts.follows2, texts.none]}
    />
  );
}

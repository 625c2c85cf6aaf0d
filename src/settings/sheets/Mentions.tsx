import { useTexts } from '../../app/ui/texts';
import type { SettingsSheets } from '../sheets';
import { SettingsCat } from '../texts';
import { PrivacyChoice } from './PrivacyChoice';

export default function Mentions(props: SettingsSheets['modalPrivacyMentions']) {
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

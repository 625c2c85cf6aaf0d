import { useTexts } from '../../app/ui/texts';
import type { SettingsSheets } from '../sheets';
import { SettingsCat } from '../texts';
import { PrivacyChoice } from './PrivacyChoice';

export default function Activity(props: SettingsSheets['modalPrivacyActivity']) {
  const texts = useTexts(SettingsCat);
  return (
    <PrivacyChoice
      {...props}
      title={texts.activityTitle}
      text={texts.activityDesc}
      choices={[texts.everyone, texts.activityOnAsk, texts.none]}
    />
  );
}

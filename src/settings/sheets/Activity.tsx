/*
 * Fills PrivacyChoice with the words for activity and three choices, from everyone to none;
 * `chosen` and `onChoose` pass through untouched.
 */
import { useTexts } from '../../shared/words/texts';
import { SettingsCat } from '../texts';
import { PrivacyChoice } from './PrivacyChoice';
import type { SheetProps } from '../../shared/open/names';

export default function Activity(props: SheetProps<'modalPrivacyActivity'>) {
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

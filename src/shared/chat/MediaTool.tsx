import { Keyboard } from 'react-native';
import { chooseHere } from '../media/chooseMedia';
import { useReading } from '../media/reading';
import { openSheet } from '../open/openSheet';
import { RoundButton } from '../ui/RoundButton';
import { useColors } from '../ui/theme';

interface MediaToolProps extends Omit<Sheets['modalMediaChoose'], 'media'> {
  label: string;
  /** Films, too. */
  videos?: boolean;
  disabled?: boolean;
}

/** Beside what is written in a chat: a photo from the device, looked at once more before it goes there. */
export function MediaTool({ label, videos, disabled, ...sheet }: MediaToolProps) {
  const { mainTextColor } = useColors();
  const isReading = useReading();
  async function choose() {
    Keyboard.dismiss();
    const media = await chooseHere({ videos });
    if (media) openSheet('modalMediaChoose', { ...sheet, media });
  }
  return (
    <RoundButton
      icon="image-outline"
      label={label}
      color={mainTextColor}
      busy={isReading}
      disabled={disabled}
      onPress={() => void choose()}
    />
  );
}

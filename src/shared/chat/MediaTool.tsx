import { Keyboard } from 'react-native';
import { chooseMedia } from '../media/chooseMedia';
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
  async function choose() {
    Keyboard.dismiss();
    const media = await chooseMedia({ videos });
    if (media) openSheet('modalMediaChoose', { ...sheet, media });
  }
  return (
    <RoundButton
      icon="image-outline"
      label={label}
      color={mainTextColor}
      disabled={disabled}
      onPress={() => void choose()}
    />
  );
}

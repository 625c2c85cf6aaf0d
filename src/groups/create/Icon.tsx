import { StyleSheet } from 'react-native';
import type { Media } from '../../platform/media.types';
import { chooseMedia } from '../../shared/media/chooseMedia';
import { disc } from '../../shared/ui/disc';
import { Photo } from '../../shared/ui/Photo';
import { Icon as Sign } from '../../shared/ui/pictures/Icon';
import { Squeeze } from '../../shared/ui/Squeeze';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { GroupCreate } from '../texts';
import { Step } from './Step';

interface IconProps {
  icon: Media | null;
  onChange: (icon: Media) => void;
}

/** The photo that stands for the group. */
export function Icon({ icon, onChange }: IconProps) {
  const words = useTexts(GroupCreate);
  const { tint } = useColors();

  async function choose() {
    const photo = await chooseMedia({ crop: 'round' });
    if (photo) onChange(photo);
  }

  return (
    <Step title={words.icon} text={words.iconDesc}>
      <Squeeze
        accessibilityLabel={icon ? words.changeIcon : words.icon}
        onPress={() => void choose()}
        style={[styles.place, { backgroundColor: tint }]}
      >
        {icon ? (
          <Photo source={icon.uri} style={styles.photo} />
        ) : (
          <Sign name="image-plus" size={60} color="active" />
        )}
      </Squeeze>
    </Step>
  );
}

const styles = StyleSheet.create({
  place: { alignSelf: 'center', ...disc(180), overflow: 'hidden' },
  photo: { width: 180, height: 180 },
});

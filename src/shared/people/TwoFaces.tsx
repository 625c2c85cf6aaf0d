import { StyleSheet, View } from 'react-native';
import { useStore } from '../state/store';
import { Face } from '../ui/Face';
import type { PictureName } from '../ui/pictures/pictures';
import { Picture } from '../ui/pictures/Picture';
import { useColors } from '../ui/theme';
import { disc } from '../ui/disc';

interface TwoFacesProps {
  /** The other one's picture. */
  picture: string;
  /** What joins or parts them. */
  sign: PictureName;
}

/** The member and somebody else, side by side. */
export function TwoFaces({ picture, sign }: TwoFacesProps) {
  const { backgroundColorModal } = useColors();
  const own = useStore(({ profileUpdate }) => profileUpdate.userInfos.profile_img);
  return (
    <View style={styles.faces}>
      <Face picture={own} size={70} />
      <View style={[styles.sign, { backgroundColor: backgroundColorModal }]}>
        <Picture name={sign} size={28} />
      </View>
      <Face picture={picture} size={70} />
    </View>
  );
}

const styles = StyleSheet.create({
  faces: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingBottom: 16,
  },
  sign: { zIndex: 1, ...disc(44), marginHorizontal: -10 },
});

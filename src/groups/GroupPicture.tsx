import type { ImageStyle, StyleProp } from 'react-native';
import { getMediaURL } from '../shared/net/medias';
import { Photo } from '../shared/ui/Photo';

interface GroupPictureProps {
  icon: string;
  size: number;
  style?: StyleProp<ImageStyle>;
}

/** A group's picture, in a circle as members' are. */
export function GroupPicture({ icon, size, style }: GroupPictureProps) {
  return (
    <Photo
      source={iconURL(icon)}
      style={[{ width: size, height: size, borderRadius: size / 2 }, style]}
    />
  );
}

export const iconURL = (icon: string) => getMediaURL('contents/groups/groups_icon/', icon);

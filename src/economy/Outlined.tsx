import type { StyleProp, ViewStyle } from 'react-native';
import { useStore } from '../shared/state/store';
import { Avatar } from '../shared/ui/Avatar';

interface OutlinedProps {
  /** Its place in the catalogue. */
  outline: number;
  size: number;
  style?: StyleProp<ViewStyle>;
}

/** The member's own face, as this outline would frame it. */
export function Outlined({ outline, size, style }: OutlinedProps) {
  const profile_img = useStore(({ profileUpdate }) => profileUpdate.userInfos.profile_img);
  return (
    <Avatar bold user={{ profile_img, profile_outline_color: outline }} size={size} style={style} />
  );
}

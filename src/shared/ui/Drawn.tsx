import type { ReactElement } from 'react';
import type { IconName } from './pictures/glyphs';
import { Icon } from './pictures/Icon';
import type { Paint } from './pictures/pictures';

/** An icon by its name, or a picture that the caller draws: `<Picture name="vip" />`. */
export type Drawable = IconName | ReactElement;

export function Drawn({ icon, size, color }: { icon: Drawable; size: number; color: string }) {
  return typeof icon === 'string' ? <Icon name={icon} size={size} color={color as Paint} /> : icon;
}

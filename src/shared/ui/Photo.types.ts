import type { BitmapProps } from '../../platform/Bitmap.types';

export interface PhotoProps extends BitmapProps {
  source: string;
}

import type { PhotoEdit } from './media.types';

/** How large a photo, or the part that is kept of it, comes out. */
export function sizeAfter(
  { longest = Infinity, area = Infinity }: PhotoEdit,
  width: number,
  height: number,
) {
  const scale = Math.min(1, longest / Math.max(width, height), Math.sqrt(area / (width * height)));
  return { width: Math.round(width * scale), height: Math.round(height * scale) };
}

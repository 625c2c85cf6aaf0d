export interface Size {
  width: number;
  height: number;
}

/** In less than this a second row would cut off everybody's face. */
const twoRows = 300;

/**
 * Where each of up to four cameras stands: side by side, or from the third on two a column, clockwise. In a
 * low room none is wider than high, for the same reason.
 */
export function cameraPlaces(count: number, { width, height }: Size) {
  if (count < 3 || height < twoRows) {
    const each = Math.min(width / count, height);
    const left = (width - each * count) / 2;
    return Array.from({ length: count }, (_, place) => ({
      left: left + each * place,
      top: 0,
      width: each,
      height,
    }));
  }
  const half = { width: width / 2, height: height / 2 };
  return [
    { left: 0, top: 0, width: half.width, height: count === 3 ? height : half.height },
    { left: half.width, top: 0, ...half },
    { left: half.width, top: half.height, ...half },
    { left: 0, top: half.height, ...half },
  ];
}

interface Size {
  width: number;
  height: number;
}

/** How a photo lies behind its frame: how much larger than need be, and how far off the middle. */
export interface Lay {
  zoom: number;
  x: number;
  y: number;
}

export const atFirst: Lay = { zoom: 1, x: 0, y: 0 };
export const nearest = 4;

/** Points on the screen for each pixel of the photo: at a zoom of 1 it just fills the frame. */
const scaleOf = (photo: Size, frame: Size, zoom: number) =>
  zoom * Math.max(frame.width / photo.width, frame.height / photo.height);

export function shownSize(photo: Size, frame: Size, { zoom }: Lay): Size {
  const scale = scaleOf(photo, frame, zoom);
  return { width: photo.width * scale, height: photo.height * scale };
}

/** The same within its limits: the frame is never empty at an edge. */
export function within(photo: Size, frame: Size, lay: Lay): Lay {
  const zoom = Math.min(nearest, Math.max(1, lay.zoom));
  const { width, height } = shownSize(photo, frame, { ...lay, zoom });
  const limit = (off: number, room: number) => Math.min(room / 2, Math.max(-room / 2, off));
  return { zoom, x: limit(lay.x, width - frame.width), y: limit(lay.y, height - frame.height) };
}

/** What is seen in the frame, in pixels of the photo. */
export function seenIn(photo: Size, frame: Size, { zoom, x, y }: Lay) {
  const scale = scaleOf(photo, frame, zoom);
  const width = Math.min(photo.width, Math.round(frame.width / scale));
  const height = Math.min(photo.height, Math.round(frame.height / scale));
  const start = (whole: number, part: number, off: number) =>
    Math.min(whole - part, Math.max(0, Math.round((whole - part) / 2 - off / scale)));
  return { x: start(photo.width, width, x), y: start(photo.height, height, y), width, height };
}

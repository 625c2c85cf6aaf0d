import type { Spot } from '../ui/Followed.types';

interface Size {
  width: number;
  height: number;
}

export const nearest = 4;

/** How large a photo is drawn that just fills the frame. */
export function filling(photo: Size, frame: Size): Size {
  'worklet';
  const scale = Math.max(frame.width / photo.width, frame.height / photo.height);
  return { width: photo.width * scale, height: photo.height * scale };
}

/** The same within its limits: the frame is never empty at an edge. */
export function within(photo: Size, frame: Size, spot: Spot): Spot {
  'worklet';
  const scale = Math.min(nearest, Math.max(1, spot.scale));
  const { width, height } = filling(photo, frame);
  const limit = (off: number, room: number) => Math.min(room / 2, Math.max(-room / 2, off));
  const [x, y] = [width * scale - frame.width, height * scale - frame.height];
  return { x: limit(spot.x, x), y: limit(spot.y, y), scale, turn: 0 };
}

/** What is seen in the frame, in pixels of the photo. */
export function seenIn(photo: Size, frame: Size, spot: Spot) {
  // Points on the screen for each of them.
  const scale = (filling(photo, frame).width / photo.width) * spot.scale;
  const width = Math.min(photo.width, Math.round(frame.width / scale));
  const height = Math.min(photo.height, Math.round(frame.height / scale));
  const start = (whole: number, part: number, off: number) =>
    Math.min(whole - part, Math.max(0, Math.round((whole - part) / 2 - off / scale)));
  const [x, y] = [start(photo.width, width, spot.x), start(photo.height, height, spot.y)];
  return { x, y, width, height };
}

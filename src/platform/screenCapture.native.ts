import {
  addScreenshotListener,
  allowScreenCaptureAsync,
  preventScreenCaptureAsync,
} from 'expo-screen-capture';

/** Of several screens that ask for it each has its own. */
let blocks = 0;

export function blockScreenCapture(): () => void {
  blocks += 1;
  preventScreenCaptureAsync().catch(() => {});
  return () => {
    blocks -= 1;
    if (!blocks) allowScreenCaptureAsync().catch(() => {});
  };
}

export const isCaptureBlocked = () => blocks > 0;

export function watchScreenshots(listener: () => void): () => void {
  const pictures = addScreenshotListener(listener);
  return () => pictures.remove();
}

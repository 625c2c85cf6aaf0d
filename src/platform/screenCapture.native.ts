import {
  addScreenshotListener,
  allowScreenCaptureAsync,
  preventScreenCaptureAsync,
} from 'expo-screen-capture';
import { randomId } from './random';

export function blockScreenCapture(): () => void {
  // A name of its own: another screen's block outlasts this one.
  const name = randomId();
  void preventScreenCaptureAsync(name);
  return () => void allowScreenCaptureAsync(name);
}

export function watchScreenshots(listener: () => void): () => void {
  const pictures = addScreenshotListener(listener);
  return () => pictures.remove();
}

import { record } from './standIn';

/** Keeps pictures of the screen from being taken until the returned function is called. */
export function blockScreenCapture(): () => void {
  record('screenCapture', 'blocked');
  return () => record('screenCapture', 'allowed');
}

/** Whether the screen is hidden from all pictures, the app's own too: no browser can do that. */
export const isCaptureBlocked = () => false;

/** Tells when the member takes a picture of the screen; on a computer, with its key for that. */
export function watchScreenshots(listener: () => void): () => void {
  const hear = ({ key }: KeyboardEvent) => key === 'PrintScreen' && listener();
  addEventListener('keyup', hear);
  return () => removeEventListener('keyup', hear);
}

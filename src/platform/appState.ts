import { AppState } from 'react-native';

/** Tells when the app leaves the front (false) and when it is back (true). */
export function watchFront(listener: (front: boolean) => void): () => void {
  let known = AppState.currentState !== 'background';
  const changes = AppState.addEventListener('change', (state) => {
    const front = state === 'active';
    if (front === known) return;
    known = front;
    listener(front);
  });
  return () => changes.remove();
}

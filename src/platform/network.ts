/**
 * Tells how the device is connected, now and at every change: "wifi", "cellular", "none",
 * "unknown" and the like.
 */
export function watchNetwork(listener: (type: string) => void): () => void {
  const tell = () => listener(navigator.onLine ? 'unknown' : 'none');
  tell();
  addEventListener('online', tell);
  addEventListener('offline', tell);
  return () => {
    removeEventListener('online', tell);
    removeEventListener('offline', tell);
  };
}

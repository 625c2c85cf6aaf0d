import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

export function watchNetwork(listener: (type: string) => void): () => void {
  let watching = true;
  const tell = ({ type }: { type?: string }) => {
    if (watching) listener(type?.toLowerCase() ?? 'unknown');
  };
  getNetworkStateAsync().then(tell, () => tell({}));
  const changes = addNetworkStateListener(tell);
  return () => {
    watching = false;
    changes.remove();
  };
}

import type { RemoteConfig } from './remoteConfig.types';
import { settings } from './settings';

export async function readRemoteConfig(): Promise<RemoteConfig | null> {
  if (!settings.firebase) return null;
  try {
    const service = await import('@react-native-firebase/remote-config');
    const config = service.getRemoteConfig();
    config.settings = { minimumFetchIntervalMillis: 300_000, fetchTimeoutMillis: 6000 };
    await service.fetchAndActivate(config);
    const [hostname, errorMessage] = ['hostname', 'errorMessage'].map((key) =>
      service.getString(config, key),
    );
    return { hostname: hostname ?? '', errorMessage: errorMessage ?? '' };
  } catch {
    return null;
  }
}

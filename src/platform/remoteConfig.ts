import type { RemoteConfig } from './remoteConfig.types';
import { records } from './standIn';

/**
 * What can be changed in apps already installed; null when it can't be read. A browser reads
 * `__rozider.remoteConfig`.
 */
export async function readRemoteConfig(): Promise<RemoteConfig | null> {
  return { hostname: '', errorMessage: '', ...(records().remoteConfig as object | undefined) };
}

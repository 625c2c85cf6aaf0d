import { reloadAppAsync } from 'expo';

export function restart(): Promise<void> {
  return reloadAppAsync();
}

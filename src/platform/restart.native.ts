import { reloadAppAsync } from 'expo';

export function restart(): Promise<void> {
  return reloadAppAsync();
}

/** A phone's app begins at its first screen. */
export function keepForReload(_write: () => string): void {}

export function keptForReload(): null {
  return null;
}

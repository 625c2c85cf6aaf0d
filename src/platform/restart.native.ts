import { reloadAppAsync } from 'expo';

export function restart(): Promise<void> {
  return reloadAppAsync();
}

export const build = () => '';

/** A phone ends an app that isn't in front as it likes. */
export const endsUntold = true;

/** A phone's app begins at its first screen. */
export function keepForReload(_name: string, _write: () => unknown): void {}

export function keptForReload(_name: string): null {
  return null;
}

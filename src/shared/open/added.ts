import type { Feature, Load, Screen, Sheet } from './feature';

/** All that the features have added. The shell fills it before anything is drawn. */
export const added = {
  screens: {} as Record<string, Screen | undefined>,
  sheets: {} as Record<string, Sheet | undefined>,
  gates: {} as Record<number, Load | undefined>,
  behind: [] as Load[],
  atOnce: [] as Load[],
  banners: [] as Load[],
};

export function add(features: readonly Feature[]): void {
  for (const { screens, sheets, gates, behind = [], atOnce = [], banners = [] } of features) {
    Object.assign(added.screens, screens);
    Object.assign(added.sheets, sheets);
    Object.assign(added.gates, gates);
    added.behind.push(...behind);
    added.atOnce.push(...atOnce);
    added.banners.push(...banners);
  }
}

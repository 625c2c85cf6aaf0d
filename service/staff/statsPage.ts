import type { Fields } from '../fields';
import { DAY } from '../time';
import keys from '../world/staffKeys.json';
import type { World } from '../world/world';
import { dayBefore, takings } from './payments';

/** Whoever knows the whole address may see what comes in: only the staff's own app does. */
export const isStatsPage = (path: string, fields: Fields): boolean =>
  path === `/stats${keys.EXPO_PUBLIC_STATS_PAGE_SUFFIX}.php` &&
  fields.flag(`payments${keys.EXPO_PUBLIC_STATS_KEY_SUFFIX}`);

const euros = (sum: number) => `${sum.toLocaleString('fr-FR')} €`;
const COUNT = 14;

/** The takings of the last days, one bar each. */
export function statsPage(world: World): string {
  const days = Array.from({ length: COUNT }, (_, place) => {
    const from = dayBefore(COUNT - 1 - place);
    return {
      day: new Date(from + DAY / 2).getDate(),
      sum: takings(world, from, from + DAY).sum,
    };
  });
  const total = days.reduce((sum, day) => sum + day.sum, 0);
  const top = Math.max(1, ...days.map(({ sum }) => sum));
  const bars = days.map(
    ({ day, sum }) =>
      `<li title="${euros(sum)}"><i style="height:calc((100% - 18px) * ${(sum / top).toFixed(2)})"></i>${day}</li>`,
  );
  return `<!doctype html>
<html lang="fr">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>Revenus</title>
<style>
  body { margin: 0; height: 100vh; box-sizing: border-box; padding: 14px; display: flex; flex-direction: column; gap: 12px; background: white; color: rgb(52,48,56); font: 13px sans-serif; }
  header { display: flex; justify-content: space-between; font-weight: bold; font-size: 15px; }
  small { display: block; font-weight: normal; color: rgb(104,98,112); }
  ul { flex: 1; display: flex; gap: 5px; margin: 0; padding: 0; list-style: none; text-align: center; font-size: 11px; }
  li { flex: 1; display: flex; flex-direction: column; justify-content: flex-end; }
  i { flex: none; background: rgba(127,0,133,.42); border-radius: 6px 6px 0 0; min-height: 2px; }
  li:last-child { font-weight: bold; }
  li:last-child i { background: rgb(249,0,102); }
</style>
<header><div>${COUNT} derniers jours<small>${euros(Math.round(total / COUNT))} par jour en moyenne</small></div>${euros(total)}</header>
<ul>${bars.join('')}</ul>
</html>`;
}

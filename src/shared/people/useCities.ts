import type { LiveResults } from '../ask/useLiveSearch';
import { useLiveSearch } from '../ask/useLiveSearch';
import type { Read } from '../net/shapes';
import { id, list, record, text } from '../net/shapes';

const City = record({ id, city: text });
const Cities = record({ cities: list(City) });

/** The cities where members may live, by what is typed of their names. `least` as in `useLiveSearch`. */
export function useCities(least = 1): LiveResults<Read<typeof City>> {
  return useLiveSearch({
    ask: (value) => ({
      path: '/app/utils/getCity.php',
      fields: { value },
      shape: Cities,
      bare: true,
    }),
    rows: ({ cities }) => cities,
    least,
  });
}

import type { Form } from '../net/requests';
import type { Read, Shape } from '../net/shapes';
import { changed, flag, record, there, twofold } from '../net/shapes';

/** Without it the reply is none: an empty one would say that nobody is blocked. */
const Sign = record({ userPrivate: there(flag) });

/** Asks the service about something that the member has set: it tells all of it together. */
export function askSettings<const Fields extends Record<string, Shape<unknown>>, Value>(
  fields: Fields,
  pick: (settings: { [Name in keyof Fields]: Read<Fields[Name]> }) => Value,
): Form<Value> {
  return {
    path: '/app/users/userInfos.php',
    shape: changed(twofold(Sign, record(fields)), ([, settings]) => pick(settings)),
    bare: true,
  };
}

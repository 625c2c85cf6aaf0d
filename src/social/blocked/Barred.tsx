import { useLoaded } from '../../shared/ask/useLoaded';
import { allBarred } from '../../shared/people/barred';

/** What can be done with a member depends on it wherever they are met. */
export default function Barred() {
  useLoaded(allBarred);
  return null;
}

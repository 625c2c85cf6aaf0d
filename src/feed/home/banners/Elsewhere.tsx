import { Contest } from './Contest';
import { LiveRooms } from './LiveRooms';

/** What goes on elsewhere, right above the first content. */
export default function Elsewhere() {
  return (
    <>
      <Contest />
      <LiveRooms />
    </>
  );
}

import { useSteps } from '../basics/useSteps';
import { useStore } from '../state/store';

/** Without a connection nobody tells which rooms are open. */
const patience = [20_000];

/** Whether it is still to be told which live rooms are open: their place is kept meanwhile. */
export function useRoomsAwaited(): boolean {
  const knowsRooms = useStore((state) => state.tovreLiveReducer.knowsRooms);
  const hasWaited = useSteps(patience) > 0;
  return !knowsRooms && !hasWaited;
}

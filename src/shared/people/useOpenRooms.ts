import { useTogether } from '../state/apart';
import type { RoomInfo } from '../state/live';
import { useStore } from '../state/store';

/** The live rooms that the member may come into: one whose host they block goes at once. */
export const useOpenRooms = (): RoomInfo[] =>
  useTogether(useStore((state) => state.tovreLiveReducer.tovreLiveRooms));

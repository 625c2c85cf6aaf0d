import { dialog, feature } from '../open/feature';

declare global {
  interface Sheets {
    /** Asks before work in progress is left. Without a title it speaks of a game. */
    modalLeavePrevent: {
      title?: string;
      text: string;
      leave: () => void;
      /** What the other button does, where it isn't "Annuler": saving, going on. */
      stay?: { label: string; onPress?: () => void };
      /** For rooms that are dark on every theme. */
      dark?: boolean;
    };
  }
}

export default feature({
  sheets: {
    modalLeavePrevent: dialog(() => import('./LeaveQuestion')),
  },
});

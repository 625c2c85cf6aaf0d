/*
 * Registers the conversation details screen, imported when needed and opened with the other
 * member's id.
 */
import { feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    MessagesInfos: { idElseUser: string };
  }
}

export default feature({
  screens: { MessagesInfos: screen(() => import('./MessagesInfos'), { flat: true, title: '' }) },
});

import { feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    /** Members to choose from: to send them something, to ask them into a live, or to write to one. */
    ContentShare: { title: string } & (
      | { typeContent: 'sendMessage' }
      /** "profile", or the kind of a content. */
      | { typeContent: string; idContent: string }
      | { invitLive: true; roomID: string; roomPseudo: string; subject: string }
    );
  }
}

export default feature({ screens: { ContentShare: screen(() => import('./ContentShare')) } });

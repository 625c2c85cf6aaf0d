import type { Read } from '../../shared/net/shapes';
import { flag, orNull, read, record, text, twofold } from '../../shared/net/shapes';
import { DataNotification } from '../../shared/state/notifications';

const Told = record({
  /** "call": somebody is ringing. */
  type: text,
  /** Somebody has just published something. */
  notifCreatedContent: flag,
  /** Written empty: it is no line of the member's list. */
  notificationType: read((value) => value !== '', true),
  isDashboard: flag,
  id_poll: text,
  target: text,
  typeContent: text,
  isContent: flag,
  id_user_send: text,
  pseudoUserSend: text,
  // The other one of a conversation
  idElseUser: text,
  pseudoUser: text,
  profile_img: text,
  hashtag: text,
});

/** What the service sends along with a push notification. */
export const PushData = record({
  notif_type: text,
  id: text,
  /** Sent by the staff, about a content. */
  isDashboard: flag,
  /** What it tells, and the line that this makes in the member's list. */
  0: orNull(twofold(Told, orNull(DataNotification))),
  1: orNull(
    record({
      bffName: text,
      subject: text,
      idUserHost: text,
      idElseUser: text,
      pseudoUser: text,
      profile_img: text,
      idUserStory: text,
    }),
  ),
});
export type PushData = Read<typeof PushData>;

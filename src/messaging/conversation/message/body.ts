import type { PrivateMessage } from '../../../shared/state/conversations';

/** What is drawn of a message, beside its writer and over its date. */
export interface BodyProps {
  message: PrivateMessage;
  own: boolean;
  /** For a kind whose press opens nothing, and for one that wasn't sent. */
  onPress?: () => void;
  onHold?: () => void;
}

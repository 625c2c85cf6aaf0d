import { settings } from '../../platform/settings';
import { session } from '../../shared/net/session';
import type { ScreenProps } from '../../shared/open/names';
import { StateView } from '../../shared/ui/StateView';
import { Conversation } from './Conversation';

/** What a member and another one write to each other; staff also in the service's name. */
export default function MessagesContent({ route }: ScreenProps<'MessagesContent'>) {
  const { idElseUser, pseudoElseUser: pseudo = '', profileImg = '' } = route.params;
  const other = String(idElseUser);
  const isService = route.params.isAdminMessaging === true;
  const { serviceAccountId, staffMessagingKey } = settings;
  if (isService && !staffMessagingKey) {
    return (
      <StateView icon="lock-outline" title="Seule l’application de l’équipe peut répondre ici" />
    );
  }
  return (
    <Conversation
      key={other}
      talk={
        isService
          ? {
              own: serviceAccountId,
              other,
              pseudo,
              name: `service ${other}`,
              staffKey: staffMessagingKey,
            }
          : { own: session.idUserSession, other, pseudo, name: other, staffKey: null }
      }
      picture={profileImg}
    />
  );
}

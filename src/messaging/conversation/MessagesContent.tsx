import type { ScreenProps } from '../../shared/open/names';
import { session } from '../../shared/net/session';
import { Conversation } from './Conversation';

/** What a member and another one write to each other. */
export default function MessagesContent({ route }: ScreenProps<'MessagesContent'>) {
  const { idElseUser, pseudoElseUser = '', profileImg = '' } = route.params;
  const other = String(idElseUser);
  return (
    <Conversation
      key={other}
      talk={{
        own: session.idUserSession,
        other,
        pseudo: pseudoElseUser,
        name: other,
        staffKey: null,
      }}
      picture={profileImg}
    />
  );
}

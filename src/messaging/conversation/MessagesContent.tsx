import { settings } from '../../platform/settings';
import { Loaded } from '../../shared/ask/Loaded';
import { useLoaded } from '../../shared/ask/useLoaded';
import { session } from '../../shared/net/session';
import { changed, id, record } from '../../shared/net/shapes';
import type { ScreenProps } from '../../shared/open/names';
import { Conversation } from './Conversation';

/** What a member and another one write to each other. */
export default function MessagesContent({ route }: ScreenProps<'MessagesContent'>) {
  const { idElseUser, pseudoElseUser: pseudo = '', profileImg = '' } = route.params;
  const other = String(idElseUser);
  if (route.params.isAdminMessaging) {
    return <AsService key={other} other={other} pseudo={pseudo} picture={profileImg} />;
  }
  return (
    <Conversation
      key={other}
      talk={{ own: session.idUserSession, other, pseudo, name: other, staffKey: null }}
      picture={profileImg}
    />
  );
}

interface AsServiceProps {
  other: string;
  pseudo: string;
  picture: string;
}

const Key = changed(record({ adminTOKEN: id }), ({ adminTOKEN }) => adminTOKEN);

/** Staff in the service's name. It decides each time whether they may: the app holds no key of its own. */
function AsService({ other, pseudo, picture }: AsServiceProps) {
  const key = useLoaded({
    path: '/app/admin/social/messages.php',
    fields: { getToken: 1 },
    shape: Key,
  });
  const own = settings.serviceAccountId;
  return (
    <Loaded of={key}>
      {(staffKey) => (
        <Conversation
          talk={{ own, other, pseudo, name: `service ${other}`, staffKey }}
          picture={picture}
        />
      )}
    </Loaded>
  );
}

import { useRequest } from '../../shared/ask/useRequest';
import { Button } from '../../shared/ui/Button';
import { useTexts } from '../../shared/words/texts';
import { Actions } from './texts';

interface AskForActivityProps {
  idUser: string;
  /** The member has asked before, and waits for the answer. */
  isAsked: boolean;
  onAsked: (isAsked: boolean) => void;
  /** Of the profile. */
  color?: string;
}

/** Asks a member who shows their activity on request, or takes that back. */
export function AskForActivity({ idUser, isAsked, onAsked, color }: AskForActivityProps) {
  const texts = useTexts(Actions);
  const [send, isSending] = useRequest(() => ({
    path: '/app/users/userActivityActions.php',
    fields: { action: 'askActivity', idElseUser: idUser, status: isAsked ? 0 : 1 },
    toast: 'long',
    onDone: () => onAsked(!isAsked),
  }));
  return (
    <Button
      label={isAsked ? texts.askActivityCancel : texts.askActivity}
      kind={isAsked ? 'second' : 'main'}
      color={isAsked ? undefined : color}
      busy={isSending}
      onPress={() => void send()}
    />
  );
}

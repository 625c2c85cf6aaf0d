import { vibrate } from '../../../platform/haptics';
import { inTurn } from '../../../shared/ask/inTurn';
import { useRequest } from '../../../shared/ask/useRequest';
import { repeatable } from '../../../shared/net/requests';
import { buzzNo } from '../../../shared/ui/buzzes';

/** Sends what a new member tells about themselves, and leads on once the service has it. */
export function useAnswer(type: 'city' | 'sex' | 'birthdate', onNext: () => void) {
  return useRequest((value: string) =>
    inTurn(`first ${type}`, {
      ...repeatable({
        path: '/app/users/userParams.php',
        fields: { value, type, isNew: 1 },
      }),
      toast: 'long',
      onDone() {
        vibrate(50);
        onNext();
      },
      onRefused: buzzNo,
      onFailed: buzzNo,
    }),
  );
}

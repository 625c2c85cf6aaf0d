import { isBirthday } from '../../../shared/basics/birthday';
import { useStore } from '../../../shared/state/store';
import { Confetti } from '../../../shared/ui/Confetti';
import { useSteps } from '../../../shared/basics/useSteps';

/** Confetti falls over Home on the member's birthday, once a stay. */
export function Birthday() {
  const birthdate = useStore((state) => state.profileUpdate.userInfos.birthdate.int);
  return birthdate && isBirthday(birthdate) ? <Late /> : null;
}

const moments = [5000];

function Late() {
  return useSteps(moments) > 0 && <Confetti />;
}

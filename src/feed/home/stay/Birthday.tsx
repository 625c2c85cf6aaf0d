import { isBirthday } from '../../../app/birthday';
import { useStore } from '../../../app/store/store';
import { Confetti } from '../../../app/ui/Confetti';
import { useSteps } from '../../../app/useSteps';

/** Confetti falls over Home on the member's birthday, once a stay. */
export function Birthday() {
  const birthdate = useStore((state) => state.profileUpdate.userInfos.birthdate.int);
  return birthdate && isBirthday(birthdate) ? <Late /> : null;
}

const moments = [5000];

function Late() {
  return useSteps(moments) > 0 && <Confetti />;
}

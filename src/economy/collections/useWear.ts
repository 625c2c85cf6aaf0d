import { useRequest } from '../../shared/ask/useRequest';
import { seenIn } from '../../shared/net/requests';
import { record, textOrNull, there } from '../../shared/net/shapes';
import { ownProfile } from '../../shared/people/ownProfile';
import { changeOwnRecord } from '../../shared/state/ownRecord';
import { dispatch, getState } from '../../shared/state/store';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import type { WareKind } from '../WareCard';
import * as texts from './texts';

const types = {
  badge: { wear: 'setBadge', remove: 'deleteBadge' },
  hat: { wear: 'setHat', remove: 'deleteHat' },
} as const;

/** What the member wears: null what they have earned, or no hat; "-1" no badge at all. */
type Worn = string | null;

/** Whether everybody sees them in it. */
const seenWith = (kind: WareKind, worn: Worn) =>
  seenIn(ownProfile(record({ [kind]: there(textOrNull) })), (now) => now[kind] === worn);

const put = (kind: WareKind, newValue: Worn) =>
  dispatch({ type: 'EDIT_USER_INFOS', value: { type: kind, newValue } });

/** Puts a badge or a hat on, and takes it off. `sheet`: both are asked there. */
export function useWear(kind: WareKind, sheet?: 'closesWhenDone', onWorn?: () => void) {
  const badges = useTexts(texts.UserBadges);
  const hats = useTexts(texts.UserHats);
  const path = '/app/users/userParams.php';
  const [wear] = useRequest((id: string) => ({
    path,
    fields: { type: types[kind].wear, value: id },
    arrival: seenWith(kind, id),
    sheet,
    onDone() {
      changeOwnRecord({ [kind]: id });
      showToast(kind === 'badge' ? badges.badgeSet : hats.hatSet);
      onWorn?.();
    },
  }));
  /** Both show at once. */
  const change = (type: string, value: string | number, next: Worn) => {
    const before = getState().profileUpdate.userInfos[kind];
    return {
      path,
      fields: { type, value },
      unread: true,
      arrival: seenWith(kind, next),
      sheet,
      now: () => put(kind, next),
      undo: () => put(kind, before),
      onDone: () => changeOwnRecord({ [kind]: next }),
    };
  };
  const [remove] = useRequest(() => {
    const removal = change(types[kind].remove, 0, null);
    return {
      ...removal,
      onDone() {
        removal.onDone();
        showToast(kind === 'badge' ? badges.badgeDeleted : hats.hatDeleted);
      },
    };
  });
  const [show, isTurning] = useRequest((shown: boolean) =>
    change(types[kind].wear, shown ? 'null' : -1, shown ? null : '-1'),
  );
  return {
    wear: (id: string) => void wear(id),
    remove: () => void remove(),
    /** Whether others see any badge. Of two answers on their way, the first could arrive last. */
    show: (shown: boolean) => void (!isTurning && show(shown)),
  };
}

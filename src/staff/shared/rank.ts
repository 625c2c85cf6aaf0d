import { isMe } from '../../shared/net/session';
import { useStore } from '../../shared/state/store';

export const outOfReach =
  "Ce compte fait partie de l'équipe : ton niveau ne permet pas d'y toucher";

interface Ranked {
  id: string;
  userStatus: number;
}

/** So the service decides: staff act on those below them, the founders on their own account, too. */
export function useMayAct(account?: Ranked): boolean {
  const level = useStore((state) => state.profileUpdate.userStatus);
  return account !== undefined && (account.userStatus < level || (level === 3 && isMe(account.id)));
}

/** The same for lists, which don't tell who belongs to the staff: the app knows those who show it. */
export function useMayActOn(id: string): boolean {
  const { fondator, admin, moderator } = useStore((state) => state.mainReducer.allSuperUsers);
  const place = [moderator, admin, fondator].findIndex((staff) => staff.includes(id));
  return useMayAct({ id, userStatus: place + 1 });
}

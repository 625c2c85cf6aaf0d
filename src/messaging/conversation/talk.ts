import type { Fields } from '../../shared/net/requests';

/** Who writes to whom. */
export interface Talk {
  /** The member's own id; the service's, where staff answer in its name. */
  own: string;
  other: string;
  pseudo: string;
  /** Names it among the conversations that the app holds. */
  name: string;
  /** Staff answer in the service's name, by the key that their app was built with. */
  staffKey: string | null;
}

/** What every request of a conversation says. */
export function fieldsOf({ own, other, staffKey }: Talk): Fields {
  return { idUserSession: own, idElseUser: other, adminTOKEN: staffKey ?? 'null' };
}

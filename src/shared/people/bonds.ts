import { flip } from '../ask/flip';
import type { Request } from '../ask/useRequest';
import type { Form } from '../net/requests';
import { changed, flag, record, there } from '../net/shapes';

interface Bond {
  idUser: string;
  /** How it shall be. */
  to: boolean;
  show: (so: boolean) => void;
  onDone?: () => void;
}

/** Keeps somebody among the member's favourites, or no longer. */
export function setFavorite({ idUser, ...bond }: Bond): Request<unknown> {
  return flip({
    path: '/app/contents/favoritesActions.php',
    fields: { action: 'setUser', value: idUser },
    unread: !bond.to,
    stands: asks(idUser, 'isFavoriteUser'),
    ...bond,
  });
}

/** Whether the member hears of what somebody posts. */
export function setNotified({ idUser, ...bond }: Bond): Request<unknown> {
  return flip({
    path: '/app/users/userActions.php',
    fields: { action: 'setNotificationsBetweenUsers', idElseUser: idUser },
    unread: true,
    stands: asks(idUser, 'isNotificateUser'),
    ...bond,
  });
}

const asks = (idUser: string, bond: 'isFavoriteUser' | 'isNotificateUser'): Form<boolean> => ({
  path: '/app/users/profileInfos.php',
  fields: { idUser },
  shape: changed(record({ [bond]: there(flag) }), (infos) => infos[bond]!),
  bare: true,
});

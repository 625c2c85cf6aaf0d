import type { Request } from '../../shared/ask/useRequest';

/** Among the member's favourites, or out of them: the service only knows a toggle. */
export function setFavorite(idUser: string): Request<unknown> {
  return {
    path: '/app/contents/favoritesActions.php',
    fields: { action: 'setUser', value: idUser },
  };
}

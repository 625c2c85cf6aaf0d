import type { Fields, Reply } from '../../shared/net/requests';
import { postForm } from '../../shared/net/requests';
import { id, record } from '../../shared/net/shapes';

/**
 * For requests by which staff delete what isn't theirs: the service takes them by a key that it
 * hands out each time. It is kept nowhere.
 */
export const deletion = (path: string, fields: Fields) => ({
  path,
  async post(signal?: AbortSignal): Promise<Reply> {
    const key = await postForm({
      path: '/app/admin/social/messages.php',
      fields: { getToken: 1 },
      shape: record({ adminTOKEN: id }),
      signal,
    });
    if (key.outcome !== 'done') return key;
    const ADMIN_DELETE_SECRET_KEY = key.data.adminTOKEN;
    return postForm({ path, fields: { ...fields, ADMIN_DELETE_SECRET_KEY }, signal });
  },
});

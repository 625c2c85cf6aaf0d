import { settings } from '../../platform/settings';
import type { Fields, Form } from '../../shared/net/requests';

const ADMIN_DELETE_SECRET_KEY = settings.staffDeletionKey;

/** Only an app that was built for the staff has the key that the service wants. */
export const canDelete = ADMIN_DELETE_SECRET_KEY !== '';

/** For requests by which staff delete what isn't theirs. */
export const deletion = (path: string, fields: Fields): Form => ({
  path,
  fields: { ...fields, ADMIN_DELETE_SECRET_KEY },
});

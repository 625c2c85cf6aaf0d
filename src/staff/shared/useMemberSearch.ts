import { useLiveSearch } from '../../shared/ask/useLiveSearch';
import { soughtIn } from '../../shared/basics/typed';
import type { Read } from '../../shared/net/shapes';
import { id, list, record, text } from '../../shared/net/shapes';

export const Found = record({ id, nom: text, pseudo: text, profile_img: text });
export type Found = Read<typeof Found>;

/** Finds accounts by their id or a part of their username. */
export const useMemberSearch = () =>
  useLiveSearch({
    ask: (typed) => ({
      path: '/app/admin/users/userSearch.php',
      fields: { userSearch: soughtIn(typed) },
      bare: true,
      shape: record({ users: list(Found) }),
    }),
    rows: ({ users }) => users,
  });

import type { Shape } from '../net/shapes';
import { list, record } from '../net/shapes';
import type { LiveResults } from '../ask/useLiveSearch';
import { useLiveSearch } from '../ask/useLiveSearch';
import { useRequest } from '../ask/useRequest';

/**
 * Follows a hashtag, or no longer. The service flips what it knows without being told which: when
 * it can't be reached, the change shown is taken back, or every later tap would do the opposite.
 */
export function useTagFollow(show: (hashtag: string, followed: boolean) => void) {
  const [send] = useRequest((hashtag: string, followed: boolean) => ({
    path: '/app/contents/hashtagsFollow.php',
    fields: { hashtag },
    bare: true,
    now: () => show(hashtag, followed),
    undo: () => show(hashtag, !followed),
  }));
  return (hashtag: string, followed: boolean) => void send(hashtag, followed);
}

/** Searches for hashtags; `tag` is what is wanted of each. */
export function useTagSearch<Tag>(tag: Shape<Tag>): LiveResults<Tag> {
  return useLiveSearch({
    ask: (searchText) => ({
      path: '/app/users/userInterest.php',
      fields: { searchText },
      shape: record({ dataSearchedHashtags: list(tag) }),
      bare: true,
    }),
    rows: ({ dataSearchedHashtags }) => dataSearchedHashtags,
  });
}

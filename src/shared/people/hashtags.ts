import type { Shape } from '../net/shapes';
import { changed, flag, list, record, there } from '../net/shapes';
import { flip } from '../ask/flip';
import type { LiveResults } from '../ask/useLiveSearch';
import { useLiveSearch } from '../ask/useLiveSearch';
import { useRequest } from '../ask/useRequest';

const Tag = record({ isFollowedHashtag: there(flag) });

/** Follows a hashtag, or no longer. `onDone`: the service has it. */
export function useTagFollow(
  show: (hashtag: string, followed: boolean) => void,
  onDone?: () => void,
) {
  const [send] = useRequest((hashtag: string, followed: boolean) =>
    flip({
      path: '/app/contents/hashtagsFollow.php',
      fields: { hashtag },
      unread: true,
      onDone,
      to: followed,
      show: (isFollowed) => show(hashtag, isFollowed),
      stands: {
        path: '/app/utils/searchShow.php',
        fields: { hashtag, limitNbContents: 0, newVersion: 1 },
        shape: changed(Tag, ({ isFollowedHashtag }) => isFollowedHashtag),
        bare: true,
      },
    }),
  );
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

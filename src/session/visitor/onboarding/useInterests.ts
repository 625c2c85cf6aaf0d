import { useEffect, useState } from 'react';
import type { Read } from '../../../app/net/shapes';
import { flag, id, list, number, record, text, textOrNull } from '../../../app/net/shapes';
import { postForm } from '../../../app/net/requests';
import { useRequest } from '../../../app/net/useRequest';
import type { LiveResults } from '../../../app/net/useLiveSearch';
import { useLiveSearch } from '../../../app/net/useLiveSearch';

const Interest = record({
  id,
  hashtag: text,
  isFollowed: flag,
  src: textOrNull,
  rand1: number,
  rand2: number,
  rand3: number,
  rand4: number,
  rand5: number,
  rand6: number,
  trend: flag,
});
export type Interest = Read<typeof Interest>;

const Group = record({ title: text, data: list(text) });
type Group = Read<typeof Group>;

const Answer = record({ dataInterestMain: list(Interest), dataInterestSecond: list(Group) });
const Found = record({ dataSearchedHashtags: list(Interest) });

/** The main interests, in the order in which the service sends their more precise ones. */
const mainInterests = [
  'musique',
  'cinéma',
  'séries',
  'manga',
  'gaming',
  'sport',
  'foot',
  'cuisine',
  'voyage',
  'mode',
  'lecture',
  'animaux',
  'sciences',
  'art',
  'humour',
];

export interface Interests {
  main: Interest[];
  status: Lists['status'];
  /** Asks for them once more. */
  retry: () => void;
  search: LiveResults<Interest>;
  follow: (interest: Interest) => void;
  /** More precise ones for what is followed. */
  groups: Group[];
  chosen: string[];
  choose: (name: string) => void;
}

interface Lists {
  status: 'loading' | 'failed' | 'ready';
  main: Interest[];
  second: Group[];
}

const noLists: Lists = { status: 'loading', main: [], second: [] };

async function load(): Promise<Lists> {
  const reply = await postForm({
    path: '/app/users/userInterest.php',
    fields: { getMainHashtags: 1, newVersion: 1 },
    shape: Answer,
  });
  if (reply.outcome !== 'done') return { ...noLists, status: 'failed' };
  const { dataInterestMain: main, dataInterestSecond: second } = reply.data;
  return { status: 'ready', main, second };
}

export function useInterests(): Interests {
  const [lists, setLists] = useState<Lists>(noLists);
  const [followed, setFollowed] = useState<string[]>([]);
  const [chosen, setChosen] = useState<string[]>([]);
  const search = useLiveSearch({
    ask: (searchText) => ({
      path: '/app/users/userInterest.php',
      fields: { searchText },
      shape: Found,
      bare: true,
    }),
    rows: ({ dataSearchedHashtags }) => dataSearchedHashtags,
  });

  useEffect(() => void load().then(setLists), []);

  // The service flips what it knows: shown wrong, the next tap would do the opposite.
  const [flip] = useRequest((hashtag: string, show: () => void) => ({
    path: '/app/contents/hashtagsFollow.php',
    fields: { hashtag },
    bare: true,
    now: show,
    undo: show,
  }));

  return {
    main: lists.main,
    status: lists.status,
    retry() {
      setLists(noLists);
      void load().then(setLists);
    },
    search,
    chosen,
    groups: lists.second.filter((_, place) => followed.includes(mainInterests[place] ?? '')),
    follow({ hashtag }) {
      const turn = (row: Interest) =>
        row.hashtag === hashtag ? { ...row, isFollowed: !row.isFollowed } : row;
      void flip(hashtag, () => {
        setLists((now) => ({ ...now, main: now.main.map(turn) }));
        search.change((rows) => rows.map(turn));
        setFollowed(toggled(hashtag.toLowerCase()));
      });
    },
    choose: (name) => void flip(name, () => setChosen(toggled(name))),
  };
}

const toggled = (name: string) => (names: string[]) =>
  names.includes(name) ? names.filter((each) => each !== name) : [name, ...names];

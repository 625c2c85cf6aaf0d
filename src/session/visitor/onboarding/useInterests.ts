import { useEffect, useState } from 'react';
import { useTagFollow, useTagSearch } from '../../../shared/people/hashtags';
import type { Read } from '../../../shared/net/shapes';
import { flag, id, list, number, record, text, textOrNull } from '../../../shared/net/shapes';
import { postForm } from '../../../shared/net/requests';
import type { LiveResults } from '../../../shared/ask/useLiveSearch';

const Interest = record({
  id,
  hashtag: id,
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
  const search = useTagSearch(Interest);

  useEffect(() => void load().then(setLists), []);

  const follow = useTagFollow((hashtag, isFollowed) => {
    const mark = (row: Interest) => (row.hashtag === hashtag ? { ...row, isFollowed } : row);
    setLists((now) => ({ ...now, main: now.main.map(mark) }));
    search.change((rows) => rows.map(mark));
    setFollowed(withOrWithout(hashtag.toLowerCase(), isFollowed));
  });
  const choose = useTagFollow((name, isChosen) => setChosen(withOrWithout(name, isChosen)));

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
    follow: ({ hashtag, isFollowed }) => follow(hashtag, !isFollowed),
    choose: (name) => choose(name, !chosen.includes(name)),
  };
}

const withOrWithout = (name: string, isIn: boolean) => (names: string[]) => {
  const others = names.filter((each) => each !== name);
  return isIn ? [name, ...others] : others;
};

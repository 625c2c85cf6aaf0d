import { useEffect, useEffectEvent, useState } from 'react';
import type { Fields } from '../../shared/net/requests';
import { errorOf, postForm } from '../../shared/net/requests';
import { list, record } from '../../shared/net/shapes';
import { keepContents } from '../../shared/state/contents';
import { contentKey } from '../../shared/state/ids';
import { DataContent } from '../../shared/state/records';
import { Main } from '../../shared/words/common';
import type { Pages } from '../../shared/state/pages';
import { arrived, asking, failed, noPages, without } from '../../shared/state/pages';
import { useDeleted } from '../../shared/lists/useDeleted';
import type { ListView } from '../../shared/lists/usePagedList';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';

const path = '/app/contents/polls/pollsExploreShow.php';
const step = 20;

const Reply = record({
  dataTopPolls: list(DataContent),
  dataPopularPolls: list(DataContent),
  dataSuggestPolls: list(DataContent),
  dataLastPolls: list(DataContent),
});

export type PollTab = 'top' | 'popular' | 'suggest' | 'last';
export type Period = 'day' | 'week' | 'month';

const fieldOf = {
  top: 'dataTopPolls',
  popular: 'dataPopularPolls',
  suggest: 'dataSuggestPolls',
  last: 'dataLastPolls',
} as const;

type Lists = Record<PollTab, Pages<DataContent>>;
const tabs = Object.keys(fieldOf) as PollTab[];
const noLists: Lists = { top: noPages, popular: noPages, suggest: noPages, last: noPages };

export interface Polls {
  lists: Record<PollTab, ListView<DataContent>>;
  period: Period | null;
  /** Choosing the period in force again leaves none: the best of all times. */
  choosePeriod: (period: Period) => void;
  showVoted: boolean;
  setShowVoted: (show: boolean) => void;
}

/** The explorer's four lists: they come with one request, then each grows by itself. */
export function usePolls(): Polls {
  const [lists, setLists] = useState(noLists);
  const [period, setPeriod] = useState<Period | null>('month');
  const [showVoted, setShowVoted] = useState(true);
  const { errorOccured } = useTexts(Main);
  const [{ ask }] = useState(newestOnly);
  const change = (wanted: readonly PollTab[], next: Change) =>
    setLists((now) => changed(now, wanted, next));
  useDeleted((leaves) => change(tabs, (pages) => without(pages, leaves)));

  /** First pages. */
  async function load(
    wanted: readonly PollTab[],
    period: Period | null,
    showVoted: boolean,
  ): Promise<(now: Lists) => Lists> {
    const asked = wanted.map((tab) => ({ tab, isNewest: ask(tab) }));
    const reply = await postForm({
      path,
      fields: {
        type: wanted.length === 1 ? 'topPolls' : 'all',
        showVoted,
        limitNbLast: 0,
        limitNbPopular: 0,
        showTopDay: Number(period === 'day'),
        showTopWeek: Number(period === 'week'),
        showTopMonth: Number(period === 'month'),
      },
      shape: Reply,
    });
    const current = asked.filter(({ isNewest }) => isNewest());
    if (current.length === 0) return (now) => now;
    if (reply.outcome !== 'done') {
      const error = errorOf(reply);
      if (current.some(({ tab }) => lists[tab].status === 'ready'))
        showToast(error || errorOccured);
      return (now) => changed(now, namesOf(current), (pages) => failed(pages, error));
    }
    const { data } = reply;
    const first = (pages: Pages<DataContent>, tab: PollTab) =>
      arrived(pages, true, data[fieldOf[tab]], step, contentKey);
    current.forEach(({ tab }) => keepContents(data[fieldOf[tab]]));
    return (now) => changed(now, namesOf(current), first);
  }

  async function more(tab: PollTab) {
    const { rows, offset, loadingMore, refreshing, status } = lists[tab];
    // A page without news isn't the end: whoever scrolls on asks again.
    if (tab === 'top' || loadingMore || refreshing || status !== 'ready') return;
    change([tab], (pages) => asking(pages, false));
    const isNewest = ask(tab);
    const offsets: Fields = {
      popular: { limitNbPopular: offset },
      last: { limitNbLast: offset },
      suggest: {},
    }[tab];
    const fields = { type: tab, showVoted, ...offsets, indexAlreadyLoaded: rows.map(indexOf) };
    const reply = await postForm({ path, fields, shape: Reply });
    if (!isNewest()) return;
    if (reply.outcome === 'done') {
      const polls = reply.data[fieldOf[tab]];
      keepContents(polls);
      change([tab], (pages) => arrived(pages, false, polls, step, contentKey));
    } else {
      // That the page is missing the foot of the list tells, unless the service says why.
      const error = errorOf(reply);
      if (error) showToast(error);
      change([tab], (pages) => failed(pages, error));
    }
  }

  const start = useEffectEvent(() => load(tabs, period, showVoted));
  useEffect(() => {
    void start().then(setLists);
    // Nobody waits for an answer any more.
    return () => tabs.forEach(ask);
  }, [ask]);

  function refresh() {
    if (tabs.some((tab) => lists[tab].refreshing)) return;
    change(tabs, (pages) => asking(pages, true));
    void load(tabs, period, showVoted).then(setLists);
  }

  const view = (tab: PollTab): ListView<DataContent> => ({
    ...lists[tab],
    refresh,
    more: () => void more(tab),
  });

  return {
    lists: {
      top: view('top'),
      popular: view('popular'),
      suggest: view('suggest'),
      last: view('last'),
    },
    period,
    choosePeriod(chosen) {
      const next = chosen === period ? null : chosen;
      setPeriod(next);
      change(['top'], () => noPages);
      void load(['top'], next, showVoted).then(setLists);
    },
    showVoted,
    setShowVoted(show) {
      setShowVoted(show);
      change(tabs, () => noPages);
      void load(tabs, period, show).then(setLists);
    },
  };
}

type Change = (pages: Pages<DataContent>, tab: PollTab) => Pages<DataContent>;

function changed(lists: Lists, tabs: readonly PollTab[], change: Change): Lists {
  return { ...lists, ...Object.fromEntries(tabs.map((tab) => [tab, change(lists[tab], tab)])) };
}

/** Answers may overtake each other: each list takes the one that it asked for last. */
function newestOnly() {
  const latest = new Map<PollTab, symbol>();
  return {
    ask(tab: PollTab): () => boolean {
      const ticket = Symbol();
      latest.set(tab, ticket);
      return () => latest.get(tab) === ticket;
    },
  };
}

const namesOf = (asked: { tab: PollTab }[]) => asked.map(({ tab }) => tab);
const indexOf = ({ index }: DataContent) => index;

import { useGreeted } from './greeting';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { later } from '../../shared/open/later';
import { postForm } from '../../shared/net/requests';
import { dispatch, getState, useStore } from '../../shared/state/store';
import { tabPressedAgain } from '../../shared/state/signals';
import type { ListHandle } from '../../shared/lists/LongList.types';
import { Pager } from '../../shared/ui/Pager';
import { useSignal } from '../../shared/basics/signal';
import { writeTexts } from '../../platform/storage';
import { CreateButton } from './create/CreateButton';
import { Feed, showNew } from './feeds/Feed';
import { useForYou } from './feeds/useForYou';
import { useRecents } from './feeds/useRecents';
import { FeedHead } from './top/FeedHead';

const Season = later(() => import('./Season'));
const Over = later(() => import('./over/Over'));

const forYouPage = 0;
const recentsPage = 1;

/** The first tab: two feeds, and everything that runs as long as the member is signed in. */
export default function Home() {
  const [page, turnTo] = usePage();
  const [openedWith] = useState(page);
  const [away, setAway] = useState([false, false]);
  const forYou = useForYou(page === forYouPage, away[forYouPage]!);
  const recents = useRecents(page === recentsPage, away[recentsPage]!);
  const [creating, setCreating] = useState(false);
  const opened = useOpened((page === forYouPage ? forYou : recents).status !== 'loading');
  const [forYouList, recentsList] = useScrollToTop(page);
  const greeted = useGreeted();
  const isSeason = useStore(
    ({ mainReducer }) => mainReducer.isChristmas || mainReducer.isHalloween,
  );

  const placeOf = (feed: number) => ({
    first: openedWith === feed,
    dressed: opened || !greeted,
    tip: recents.tip,
    away: away[feed]!,
    onAway: (now: boolean) => {
      if (away[feed] !== now) setAway(away.with(feed, now));
    },
  });

  return (
    <View style={styles.fill}>
      {isSeason && <Season />}
      <View style={styles.fill} aria-hidden={creating}>
        <Pager page={page} onChange={turnTo} style={styles.feeds}>
          <Feed ref={forYouList} list={forYou} welcome {...placeOf(forYouPage)} />
          <Feed ref={recentsList} list={recents} threshold={1.5} {...placeOf(recentsPage)} />
        </Pager>
        <FeedHead
          page={page}
          onPage={turnTo}
          away={away[page]!}
          newContents={page === recentsPage ? recents.fresh : 0}
          onShowNew={() => void showNew(recentsList, recents.refresh)}
          onLanguageChange={() => {
            forYou.refresh();
            void recents.refresh();
          }}
        />
      </View>
      {opened && <Over creating={creating} />}
      <CreateButton open={creating} onOpen={setCreating} />
    </View>
  );
}

/** The feed in view. The service keeps the last one: the next start opens with it. */
function usePage(): [page: number, turnTo: (page: number) => void] {
  const [page, setPage] = useState(() =>
    getState().homeReducers.homeStatus === 0 ? recentsPage : forYouPage,
  );

  function turnTo(next: number) {
    if (next === page) return;
    const value = next === forYouPage ? 1 : 0;
    void postForm({ path: '/app/users/userParams.php', fields: { type: 'userHomeCat', value } });
    void writeTexts({ homeStatus: String(value) });
    dispatch({ type: 'SET_HOME_CAT', value });
    setPage(next);
  }
  return [page, turnTo];
}

/** The first contents go first; everything else waits for them, though not for ever. */
function useOpened(shown: boolean): boolean {
  const [opened, setOpened] = useState(false);
  useEffect(() => {
    const wait = setTimeout(setOpened, shown ? 200 : 5000, true);
    return () => clearTimeout(wait);
  }, [shown]);
  return opened;
}

/** A touch on the tab that is already open brings its feed to the top. */
function useScrollToTop(page: number) {
  const forYou = useRef<ListHandle>(null);
  const recents = useRef<ListHandle>(null);
  useSignal(tabPressedAgain, (tab) => {
    const list = page === recentsPage ? recents : forYou;
    if (tab === 'Home') list.current?.scrollToOffset({ offset: 0, animated: true });
  });
  return [forYou, recents] as const;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  feeds: { flex: 1 },
});

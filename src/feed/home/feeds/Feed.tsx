import type { ReactNode, RefObject } from 'react';
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { contentKey } from '../../../shared/state/ids';
import type { DataContent } from '../../../shared/state/records';
import type { ListHandle } from '../../../shared/lists/LongList.types';
import type { ListView } from '../../../shared/lists/usePagedList';
import { useStore } from '../../../shared/state/store';
import { useColors } from '../../../shared/ui/theme';
import { useTexts } from '../../../shared/words/texts';
import { ContentList } from '../../../content/ContentList';
import { Home } from '../texts';
import { useHead } from '../top/measures';

export type FeedRef = RefObject<ListHandle | null>;

interface FeedProps {
  list: ListView<DataContent>;
  /** Above the first content. */
  banners: ReactNode;
  threshold?: number;
  /** The reader has left the top: the stories have made room. */
  away: boolean;
  onAway: (away: boolean) => void;
  ref: FeedRef;
}

export function Feed({ banners, away, onAway, ...rest }: FeedProps) {
  const texts = useTexts(Home);
  const { stories, height } = useHead();
  useNewOnTop(rest, away);
  return (
    <ContentList
      {...rest}
      header={<Above>{banners}</Above>}
      room={height}
      past={stories}
      onPast={onAway}
      failure={{ title: texts.errorAccess, retry: texts.refresh }}
      empty={{ title: texts.noContentsHere, text: texts.noContentsHereDesc }}
    />
  );
}

/**
 * The shop of the day comes after the first contents. Its place is kept for it: rows that somebody is
 * about to touch don't move.
 */
function Above({ children }: { children: ReactNode }) {
  const shop = useStore((state) => state.homeReducers.dataShopDay);
  const { backgroundContentMain, borderColor } = useColors();
  return (
    <View style={shop !== null && styles.withShop}>
      {!shop && shop !== null && (
        <View style={[styles.shop, { backgroundColor: backgroundContentMain, borderColor }]} />
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  withShop: { minHeight: 146 },
  shop: {
    position: 'absolute',
    top: 0,
    left: '2.5%',
    right: '2.5%',
    height: 134,
    borderWidth: 1,
    borderRadius: 15,
  },
});

/** The list holds its rows in place when others come in above. At its top the new one is to be seen. */
function useNewOnTop({ list, ref }: Pick<FeedProps, 'list' | 'ref'>, away: boolean) {
  const first = list.rows[0] && contentKey(list.rows[0]);
  const known = useRef<string>(undefined);
  const show = useEffectEvent(() => {
    const isNew = known.current !== undefined && known.current !== first;
    known.current = first;
    if (!isNew || away) return;
    const wait = setTimeout(toTop, settling, ref);
    return () => clearTimeout(wait);
  });
  useEffect(() => show(), [first]);
}

/** How long a list takes to put its rows in place after a change. */
const settling = 120;

function toTop(list: FeedRef): void {
  list.current?.scrollToOffset({ offset: 0, animated: false });
}

/** Loads a feed anew for somebody who wants to see what is new, wherever they have read to. */
export async function showNew(list: FeedRef, refresh: () => Promise<void>): Promise<void> {
  list.current?.scrollToOffset({ offset: 0, animated: true });
  await refresh();
  setTimeout(toTop, settling, list);
}

import { inRow } from '../../../shared/ui/inRow';
import { useGreeted } from '../greeting';
import type { ReactNode, RefObject } from 'react';
import { useEffect, useEffectEvent, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { later } from '../../../shared/open/later';
import { useOpenRooms } from '../../../shared/people/useOpenRooms';
import { useRoomsAwaited } from '../../../shared/people/useRoomsAwaited';
import { isMe } from '../../../shared/net/session';
import { contentKey } from '../../../shared/state/ids';
import type { DataContent, Trick } from '../../../shared/state/records';
import type { ListHandle } from '../../../shared/lists/LongList.types';
import type { ListView } from '../../../shared/lists/usePagedList';
import { Bone } from '../../../shared/ui/Skeleton';
import { useColors } from '../../../shared/ui/theme';
import { useTexts } from '../../../shared/words/texts';
import { Tip } from '../../../content/card/Tip';
import { ContentList } from '../../../content/ContentList';
import { Home } from '../texts';
import { offerOfDay } from '../banners/offer';
import { useContestOpen, useHead, useLow } from '../top/measures';

const Day = later(() => import('../banners/Day'));
const Elsewhere = later(() => import('../banners/Elsewhere'));

export type FeedRef = RefObject<ListHandle | null>;

interface FeedProps extends AboveProps {
  list: ListView<DataContent>;
  threshold?: number;
  /** The reader has left the top: the stories have made room. */
  away: boolean;
  onAway: (away: boolean) => void;
  ref: FeedRef;
}

export function Feed({ list, ref, threshold, away, onAway, tip, ...above }: FeedProps) {
  const texts = useTexts(Home);
  // A low phone has no room for it above the first content.
  const isLow = useLow();
  const { rows } = list;
  const isBelow = isLow && tip && rows.length > 3;
  const { stories, height } = useHead();
  useNewOnTop({ list, ref }, away);
  return (
    <ContentList
      ref={ref}
      list={isBelow ? { ...list, rows: rows.toSpliced(3, 0, tip) } : list}
      threshold={threshold}
      // Whoever can't be shown anything sees at once why, and how to try again.
      header={list.status === 'failed' ? null : <Above {...above} tip={isLow ? null : tip} />}
      room={height}
      past={stories}
      onPast={onAway}
      failure={{ title: texts.errorAccess, retry: texts.refresh }}
      empty={{ title: texts.noContentsHere, text: texts.noContentsHereDesc }}
    />
  );
}

interface AboveProps {
  /** A newcomer is greeted there. */
  welcome?: boolean;
  /** Home opened with this feed. */
  first: boolean;
  /** What the day brings has its turn. */
  dressed: boolean;
  tip: Trick | null;
}

/**
 * What the day brings comes after the first contents. Its place is kept for it: rows that somebody is
 * about to touch don't move. A tip is there with them.
 */
function Above({ welcome = false, first, dressed, tip }: AboveProps) {
  const shop = offerOfDay.useValue();
  const isGreeted = useGreeted();
  const hasRooms = useOpenRooms().length > 0;
  const awaitsRooms = useRoomsAwaited();

  const greeting = welcome && !isGreeted ? heights.welcome + gap : 0;
  const isLow = useLow();
  // With a greeting and the shop as well, a low phone would show no content.
  const hasShop = shop !== null && shop?.contentColors.length !== 0 && !(isLow && greeting);
  const shopHeight = isLow ? heights.lowShop : heights.shop;
  const offer = hasShop ? shopHeight + gap : 0;
  const contest = useContestOpen() ? heights.contest + gap : 0;
  const rooms = hasRooms ? heights.rooms + gap : 0;
  return (
    <>
      <View style={{ minHeight: greeting + offer }}>
        {hasShop && shop === undefined && (
          <Place height={shopHeight} style={[styles.kept, { top: greeting }]}>
            <Bone width={50} height={50} />
            <Bone width={50} height={50} />
            <Bone width={50} height={50} />
            <Bone width={50} height={50} />
          </Place>
        )}
        {dressed && <Day welcome={welcome} shop={hasShop} first={first} />}
      </View>
      {tip && <Tip item={tip} />}
      <View style={{ minHeight: contest + rooms }}>{dressed && <Elsewhere />}</View>
      {awaitsRooms && (
        <Place height={heights.rooms} style={styles.next}>
          <Bone width={52} height={52} radius={12} />
          <View style={styles.lines}>
            <Bone width="50%" />
            <Bone width="35%" height={10} />
          </View>
        </Place>
      )}
    </>
  );
}

const gap = 12;
const heights = { welcome: 54, shop: 134, lowShop: 113, contest: 74, rooms: 78 };

interface PlaceProps {
  height: number;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

function Place({ height, style, children }: PlaceProps) {
  const { backgroundContentMain, borderColor } = useColors();
  const look = { height, backgroundColor: backgroundContentMain, borderColor };
  return <View style={[styles.place, look, style]}>{children}</View>;
}

const styles = StyleSheet.create({
  place: {
    ...inRow(12),
    justifyContent: 'space-around',
    width: '95%',
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 15,
  },
  kept: { position: 'absolute', left: '2.5%' },
  next: { alignSelf: 'center', marginBottom: gap },
  lines: { flex: 1, gap: 10 },
});

/**
 * The list holds its rows in place when others come in above. At its top the new one is to be seen, and
 * wherever they have read to, members see what they have just published.
 */
function useNewOnTop({ list, ref }: Pick<FeedProps, 'list' | 'ref'>, away: boolean) {
  const [top] = list.rows;
  const first = top && contentKey(top);
  const isOwn = top !== undefined && 'id_user' in top && isMe(top.id_user);
  const known = useRef<string>(undefined);
  const show = useEffectEvent(() => {
    const isNew = known.current !== undefined && known.current !== first;
    known.current = first;
    if (!isNew || (away && !isOwn)) return;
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

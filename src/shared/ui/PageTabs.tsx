import type { ReactNode } from 'react';
import { useEffect, useRef } from 'react';
import type { LayoutRectangle, StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ScrollView } from './Scroll';
import { Moving } from './Moving';
import { largestText, Text } from './Text';
import { Touchable } from './Touchable';
import { isDark, useColors } from './theme';

export interface PageTabsProps {
  tabs: readonly PageTab[];
  page: number;
  onChange: (page: number) => void;
  /** Beside the tabs: a filter. */
  right?: ReactNode;
  /** Of every title, where the page has a ground of its own. */
  ink?: string;
  style?: StyleProp<ViewStyle>;
}

export interface PageTab {
  title: string;
  /** The accent of its page. */
  color?: string;
}

/** Of the usual letters. */
const smaller = 13 / 15;
/**
 * `letter` below is the width of a wide one; over several titles the narrow ones make up for so much.
 */
const evened = 0.9;

/** The titles of the pages below: side by side, or scrolling where they have no room. */
export function PageTabs({ tabs, page, onChange, right, ink, style }: PageTabsProps) {
  const { width, fontScale } = useWindowDimensions();
  const letters = tabs.map(({ title }) => title.length);
  const letter = 7.5 * Math.min(fontScale, largestText);
  // What stands beside them may come and go with the page.
  const room = right === undefined ? width : width - 44;
  const isShared = Math.max(...letters) * letter + 8 <= room / tabs.length;
  /** Side by side, each as wide as its title; smaller letters before one is cut. */
  const all = letters.reduce((sum, count) => sum + count, 0) * letter * evened;
  const free = room - tabs.length * 8;
  const isSmall = !isShared && all > free;
  const scrolls = tabs.length > 4 || (isSmall && all * smaller > free);
  const colors = useColors();
  const strip = useRef<ScrollView>(null);
  const places = useRef<LayoutRectangle[]>([]);
  // The title of the page shown stays in sight, with the one before it.
  useEffect(() => {
    const before = places.current[page - 1];
    strip.current?.scrollTo({ x: before ? before.x - 8 : 0 });
  }, [page]);

  const titles = tabs.map(({ title, ...tab }, place) => {
    const color = tab.color ?? ink ?? colors.mainTextColor;
    const active = place === page;
    return (
      <Touchable
        key={title}
        role="tab"
        aria-selected={active}
        onPress={() => onChange(place)}
        onLayout={
          scrolls
            ? ({ nativeEvent }) => {
                places.current[place] = nativeEvent.layout;
              }
            : undefined
        }
        style={[styles.tab, !scrolls && styles.close, !scrolls && isShared && styles.shared]}
      >
        <Text
          numberOfLines={1}
          size={isSmall && !scrolls ? 'username' : undefined}
          weight={active ? 'bold' : 'medium'}
          style={
            ink
              ? { color: ink, opacity: active ? 1 : 0.5 }
              : { color: active ? (isDark(colors) ? colors.mainTextColor : color) : colors.quiet }
          }
        >
          {title}
        </Text>
        <Moving
          over={150}
          pace="springy"
          style={[styles.line, { backgroundColor: color, transform: [{ scaleX: active ? 1 : 0 }] }]}
        />
      </Touchable>
    );
  });

  return (
    <View style={[styles.row, { borderBottomColor: colors.borderColor }, style]}>
      {scrolls ? (
        <ScrollView
          ref={strip}
          horizontal
          role="tablist"
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.scrolled}
        >
          {titles}
        </ScrollView>
      ) : (
        <View role="tablist" style={styles.titles}>
          {titles}
        </View>
      )}
      {right}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 45, borderBottomWidth: 1 },
  titles: { flex: 1, flexDirection: 'row' },
  scrolled: { flexGrow: 1, paddingHorizontal: 8 },
  tab: {
    flexGrow: 1,
    height: 44,
    paddingHorizontal: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  close: { paddingHorizontal: 4 },
  shared: { flex: 1 },
  line: {
    position: 'absolute',
    left: 10,
    right: 10,
    bottom: 0,
    height: 3,
    borderTopLeftRadius: 3,
    borderTopRightRadius: 3,
  },
});

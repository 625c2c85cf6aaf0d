/*
 * Draws the strip at the top of a story: a darkening gradient, optional marks, the author's row
 * with the caller's controls, then optional content and the song. It is placed by the page's edges
 * as well as the safe area, because the page may be narrower or lower than the window. The strip
 * and its row let touches through wherever no control lies, so whatever is beneath stays
 * reachable.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Story } from '../shared/state/stories';
import { inRow } from '../shared/ui/inRow';
import { Icon } from '../shared/ui/pictures/Icon';
import { Photo } from '../shared/ui/Photo';
import { Text } from '../shared/ui/Text';
import { textShadow } from '../shared/ui/textShadow';
import { Touchable } from '../shared/ui/Touchable';
import { useTexts } from '../shared/words/texts';
import { Gradient } from '../platform/Gradient';
import { usePageEdges } from './StoryPage';
import { StoriesShow } from './texts';

interface StoryHeadProps {
  story: Story;
  /** Of the author, or of what they keep on their profile. */
  name: string;
  picture: string;
  /**
   * Its presence also sets the size of the face: 42 points with it, 34 without.
   */
  onPress?: () => void;
  /** Above: how far one has come. */
  marks?: ReactNode;
  /** Under the name. */
  below?: ReactNode;
  /** At the right end: what can be done. */
  children: ReactNode;
}

/** Whose story it is, on a shade, and the song that goes with it. */
export function StoryHead({
  story,
  name,
  picture,
  onPress,
  marks,
  below,
  children,
}: StoryHeadProps) {
  const texts = useTexts(StoriesShow);
  const { top } = useSafeAreaInsets();
  // Empty space beside and above the page; x is used on both sides, which makes the head exactly
  // as wide as the page.
  const { x, y } = usePageEdges();
  const { date, fromLibrary, music } = story;
  // The content clears whichever is larger, the safe area or the page's upper edge, plus 8: with
  // top 47 and y 20 the padding is 55. The gradient starts at y itself, so its rounded corners
  // fall on those of the page.
  return (
    <View style={[styles.head, { left: x, right: x, paddingTop: Math.max(top, y) + 8 }]}>
      <Gradient colors={shade} style={[styles.shade, { top: y }]} />
      {marks}
      <View style={styles.row}>
        <Touchable accessibilityLabel={name} onPress={onPress} style={styles.author}>
          <Photo source={picture} style={onPress ? styles.face : styles.smallFace} />
          <View style={styles.names}>
            <View style={styles.line}>
              <Text size="name" numberOfLines={1} style={[styles.white, styles.name]}>
                {name}
              </Text>
              <Text size="date" style={styles.white}>
                {date}
              </Text>
            </View>
            {fromLibrary && (
              <Text size="date" style={styles.white}>
                {texts.fromGalery}
              </Text>
            )}
          </View>
        </Touchable>
        {children}
      </View>
      {below && <View style={styles.below}>{below}</View>}
      {music && (
        <View style={styles.song}>
          <Icon name="music-note" size={15} color="white" />
          <Text size="counter" numberOfLines={1} style={[styles.white, styles.name]}>
            {music.artist} - {music.title}
          </Text>
        </View>
      )}
    </View>
  );
}

/**
 * Dark above and clear below, so white words stay readable over a bright picture.
 */
const shade = ['rgba(0,0,0,.55)', 'rgba(0,0,0,0)'] as const;

/**
 * Content below the name is indented by 52, the face's 42 and the 10 of the row's spacing, to line
 * up with the name. The name shrinks so that a long one leaves the date its room.
 */
const styles = StyleSheet.create({
  head: {
    position: 'absolute',
    top: 0,
    paddingBottom: 28,
    paddingHorizontal: 12,
    pointerEvents: 'box-none',
  },
  shade: {
    ...StyleSheet.absoluteFill,
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
    pointerEvents: 'none',
  },
  row: { flexDirection: 'row', alignItems: 'center', pointerEvents: 'box-none' },
  author: { flexShrink: 1, ...inRow(10), minHeight: 56, marginRight: 'auto' },
  face: { width: 42, height: 42, borderRadius: 21 },
  smallFace: { width: 34, height: 34, borderRadius: 17 },
  names: { flexShrink: 1 },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  name: { flexShrink: 1 },
  white: { color: 'white', ...textShadow(0, 1, 3, 'rgba(0,0,0,.6)') },
  below: { alignItems: 'flex-start', paddingLeft: 52 },
  song: { ...inRow(6), paddingTop: 6, pointerEvents: 'none' },
});

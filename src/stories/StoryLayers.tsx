import type { ComponentType, ReactNode } from 'react';
import type { TextStyle, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import type { Story } from '../shared/state/stories';
import { LinkedText } from '../shared/ui/LinkedText';
import { Photo } from '../shared/ui/Photo';
import { fonts, Text } from '../shared/ui/Text';
import { textShadow } from '../shared/ui/textShadow';
import { Touchable } from '../shared/ui/Touchable';
import { PageLayers } from './StoryPage';

interface StoryLayersProps {
  story: Pick<Story, 'texts' | 'gifs' | 'poll'>;
  /** They lie over a video: there they rest at the top of the page. */
  film: boolean;
  /** Its poll, where it has one. */
  poll: ReactNode;
  /** A touch on a text, beside its links. Without it they are words like the others. */
  onPress?: (text: StoryText) => void;
  /** Keeps each layer at its place. */
  Holder?: ComponentType<HolderProps>;
}

export type StoryText = Story['texts'][number];
/** How far from its resting place a layer lies, in points of the page, and how large it is. */
export type Spot = NonNullable<StoryText['style']>;
export type LayerKind = 'texts' | 'gifs' | 'poll';

export interface HolderProps {
  kind: LayerKind;
  id: number;
  spot: Spot;
  style?: ViewStyle;
  children: ReactNode;
}

/** What the author laid over the picture, each where they left it. */
export function StoryLayers({ story, film, poll, onPress, Holder = Held }: StoryLayersProps) {
  const edited = Holder !== Held;
  const words = (layer: StoryText) => (
    <LinkedText
      text={layer.text}
      identified={layer.identify}
      linkColor={inkOf(layer).color}
      style={[styles.text, inkOf(layer)]}
    />
  );
  return (
    <PageLayers>
      {story.gifs.map((gif) => (
        <Resting key={gif.id} at={film ? 'corner' : 'centre'}>
          <Holder
            kind="gifs"
            id={gif.id}
            spot={gif.style ?? unmoved}
            style={edited ? undefined : styles.untouched}
          >
            <Photo source={gif.src} fit="contain" style={styles.gif} />
          </Holder>
        </Resting>
      ))}
      {story.texts.map((layer) => (
        <Resting key={layer.id} at={film ? 'top' : 'centre'}>
          <Holder kind="texts" id={layer.id} spot={layer.style ?? unmoved}>
            <Touchable
              accessibilityRole={edited ? 'button' : 'none'}
              disabled={!onPress}
              activeOpacity={1}
              onPress={() => onPress?.(layer)}
              style={[styles.bubble, layer.backgroundColorText && { backgroundColor: layer.color }]}
            >
              {edited && <View style={styles.untouched}>{words(layer)}</View>}
              {!edited && onPress && words(layer)}
              {!onPress && <Text style={[styles.text, inkOf(layer)]}>{layer.text}</Text>}
            </Touchable>
          </Holder>
        </Resting>
      ))}
      {story.poll[0] && (
        <Resting at={film ? 'corner' : 'centre'}>
          <Holder
            kind="poll"
            id={story.poll[0].id}
            spot={story.poll[0].style ?? unmoved}
            style={styles.poll}
          >
            {poll}
          </Holder>
        </Resting>
      )}
    </PageLayers>
  );
}

const unmoved = { x: 0, y: 0, scale: 1 };

/** Where a layer is before it is moved. */
function Resting({ at, children }: { at: 'centre' | 'top' | 'corner'; children: ReactNode }) {
  return <View style={[styles.layer, styles[at]]}>{children}</View>;
}

function Held({ spot: { x, y, scale }, style, children }: HolderProps) {
  const transform = [{ translateX: x }, { translateY: y }, { scale: scale || 1 }];
  return <View style={[holding, style, { transform }]}>{children}</View>;
}

/** Of what holds a layer: a text breaks at the page's edges. */
export const holding = { maxWidth: '100%', pointerEvents: 'box-none' } as const;

type Ink = 'color' | 'backgroundColorText' | 'shadowColor' | 'textAlignItem';

export function inkOf(layer: Pick<StoryText, Ink>): TextStyle & { color: string } {
  const { color, backgroundColorText, shadowColor, textAlignItem: textAlign } = layer;
  if (backgroundColorText) {
    return { color: color === 'rgb(255,255,255)' ? 'black' : 'white', textAlign };
  }
  const glow = shadowColor && textShadow(1, 1, 10, color);
  return { ...glow, color: glow ? 'white' : color, textAlign };
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  centre: { alignItems: 'center', justifyContent: 'center' },
  top: { alignItems: 'center' },
  corner: { alignItems: 'flex-start' },
  poll: { width: '76%' },
  untouched: { pointerEvents: 'none' },
  gif: { width: 100, height: 100, margin: 10 },
  bubble: { margin: 10, padding: 8, borderRadius: 15 },
  text: { ...fonts.semi, fontSize: 20, lineHeight: 26 },
});

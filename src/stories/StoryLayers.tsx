import type { ReactNode } from 'react';
import type { TextStyle, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import type { Story } from '../shared/state/stories';
import { isFilm } from '../shared/media/storyPictures';
import { LinkedText } from '../shared/ui/LinkedText';
import { Photo } from '../shared/ui/Photo';
import { fonts, Text } from '../shared/ui/Text';
import { textShadow } from '../shared/ui/textShadow';
import { Touchable } from '../shared/ui/Touchable';

interface StoryLayersProps {
  story: Story;
  /** Its poll, where it has one. */
  poll: ReactNode;
  /** A touch beside the links of a text. Without it they are words like the others. */
  onPress?: () => void;
}

/** What the author laid over the picture, each where they left it. */
export function StoryLayers({ story, poll, onPress }: StoryLayersProps) {
  const corner = isFilm(story.photo);
  return (
    <>
      {story.gifs.map((gif) => (
        <Layer key={gif.id} of={gif} place={corner ? 'corner' : 'centre'} style={styles.untouched}>
          <Photo source={gif.src} fit="contain" style={styles.gif} />
        </Layer>
      ))}
      {story.texts.map((layer) => (
        <Layer key={layer.id} of={layer} place={corner ? 'top' : 'centre'}>
          <Touchable
            accessibilityRole="none"
            disabled={!onPress}
            activeOpacity={1}
            onPress={onPress}
            style={[styles.bubble, layer.backgroundColorText && { backgroundColor: layer.color }]}
          >
            {onPress ? (
              <LinkedText
                text={layer.text}
                identified={layer.identify}
                linkColor="rgb(141, 0, 134)"
                style={[styles.text, inkOf(layer)]}
              />
            ) : (
              <Text style={[styles.text, inkOf(layer)]}>{layer.text}</Text>
            )}
          </Touchable>
        </Layer>
      ))}
      {story.poll[0] && (
        <Layer of={story.poll[0]} place={corner ? 'corner' : 'centre'} style={styles.poll}>
          {poll}
        </Layer>
      )}
    </>
  );
}

interface LayerProps {
  of: { style: { x: number; y: number; scale: number } | null };
  /** Where it rests before it is moved. */
  place: 'centre' | 'top' | 'corner';
  style?: ViewStyle;
  children: ReactNode;
}

function Layer({ of: layer, place, style, children }: LayerProps) {
  const { x, y, scale } = layer.style ?? { x: 0, y: 0, scale: 1 };
  return (
    <View style={[styles.layer, styles[place]]}>
      <View
        style={[
          styles.free,
          style,
          { transform: [{ translateX: x }, { translateY: y }, { scale: scale || 1 }] },
        ]}
      >
        {children}
      </View>
    </View>
  );
}

function inkOf(layer: Story['texts'][number]): TextStyle {
  const { color, backgroundColorText, shadowColor, textAlignItem: textAlign } = layer;
  if (backgroundColorText) {
    return { color: color === 'rgb(255,255,255)' ? 'black' : 'white', textAlign };
  }
  return shadowColor
    ? { color: 'white', textAlign, ...textShadow(1, 1, 10, color) }
    : { color, textAlign };
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  free: { maxWidth: '100%', pointerEvents: 'box-none' },
  centre: { alignItems: 'center', justifyContent: 'center' },
  top: { alignItems: 'center' },
  corner: { alignItems: 'flex-start' },
  poll: { width: '68%' },
  untouched: { pointerEvents: 'none' },
  gif: { width: 100, height: 100, margin: 10 },
  bubble: { margin: 10, padding: 8, borderRadius: 15 },
  text: { ...fonts.semi, fontSize: 20, lineHeight: 26 },
});

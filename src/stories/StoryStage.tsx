import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';
import { Keyboard, StyleSheet, View } from 'react-native';
import type { Story } from '../shared/state/stories';
import { isFilm, storyPicture } from '../shared/media/storyPictures';
import { heldByEar } from '../shared/ui/byEar';
import { useKeyboardShown } from '../shared/ui/KeyboardSpace';
import { Photo } from '../shared/ui/Photo';
import { Touchable, TouchHighlight } from '../shared/ui/Touchable';
import { useTexts } from '../shared/words/texts';
import { StoryLayers } from './StoryLayers';
import { StoryMedia } from './StoryMedia';
import { StoriesShow } from './texts';

interface StoryStageProps {
  story: Story;
  /** The one that comes next: its picture is fetched already. */
  following: Story | undefined;
  playing: boolean;
  poll: ReactNode;
  onBack: () => void;
  onNext: () => void;
  /** A finger rests on the story, or has left it. */
  onHold: (held: boolean) => void;
  /** What lies over the story: whose it is, and what can be done with it. */
  children: ReactNode;
}

/** A story to tap through: back on its left third, on everywhere else. */
export function StoryStage({
  story,
  following,
  playing,
  poll,
  onBack,
  onNext,
  onHold,
  children,
}: StoryStageProps) {
  const texts = useTexts(StoriesShow);
  const isWriting = useKeyboardShown();
  /** A touch beside what is being written puts the keyboard away. */
  function turn(go: () => void) {
    return () => {
      if (isWriting) return Keyboard.dismiss();
      onHold(false);
      go();
    };
  }
  const holding = {
    delayLongPress: 200,
    onLongPress: () => onHold(true),
    onPressOut: () => onHold(false),
    // Its sound rests while the screen is read out, until the same is done once more or it is turned.
    ...heldByEar(() => onHold(playing)),
  };
  return (
    <View style={styles.page}>
      <StoryMedia story={story} playing={playing} />
      <View style={styles.zones}>
        <TouchHighlight
          {...holding}
          accessibilityLabel={texts.previous}
          underlayColor="rgba(255,255,255,.08)"
          onPress={turn(onBack)}
          style={styles.back}
        />
        <Touchable
          {...holding}
          accessibilityLabel={texts.next}
          activeOpacity={1}
          onPress={turn(onNext)}
          style={styles.next}
        />
      </View>
      <StoryLayers story={story} film={isFilm(story.photo)} poll={poll} onPress={turn(onNext)} />
      {following && <Photo source={storyPicture(following.photo)} style={styles.ahead} />}
      {children}
    </View>
  );
}

/** Down, the finger takes the whole screen along; sideways it turns the page. */
const free = { touchAction: 'pan-x' } as ViewStyle;

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: 'black', ...free },
  zones: { ...StyleSheet.absoluteFill, flexDirection: 'row' },
  back: { flex: 1, ...free },
  next: { flex: 2, ...free },
  ahead: { position: 'absolute', width: 1, height: 1, opacity: 0 },
});

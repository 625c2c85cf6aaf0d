/*
 * Turns a picture or video, or a story kept earlier, into an editor with media, layers, tools and
 * publish bar on one page. The editor's `made` state is what all of them draw from: tools and
 * layers change it, and an effect hands each new version to `keepStory`. Publishing and throwing
 * away both set `isOut` before anything else, which ends that saving. While a layer is being moved
 * the controls give way to the bin.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BareFilm } from '../../platform/BareFilm';
import { vibrate } from '../../platform/haptics';
import { clipHeard } from '../../shared/media/hearAlone';
import { isVideo } from '../../shared/media/sentFiles';
import type { ScreenProps } from '../../shared/open/names';
import { openSheet } from '../../shared/open/openSheet';
import { useInFront } from '../../shared/open/useInFront';
import { useLeaveGuard } from '../../shared/open/useLeaveGuard';
import { Moving } from '../../shared/ui/Moving';
import { Touchable } from '../../shared/ui/Touchable';
import { hideToasts, showToast } from '../../shared/ui/Toast';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { StoryLayers } from '../StoryLayers';
import { StoryPhoto } from '../StoryMedia';
import { PageGround } from '../StoryPage';
import { StoryPoll } from '../StoryPoll';
import { useSong } from '../useSong';
import { Bin } from './Bin';
import { Board, Movable } from './Board';
import type { Made } from './made';
import { changeStory, forgetStory, keepStory, madeStory, newStory } from './made';
import { publishStory } from './publish';
import { PublishBar } from './PublishBar';
import * as texts from './texts';
import { Tools } from './Tools';
import { useLayers } from './useLayers';

/** A photo or video becomes a story: what is laid over it is seen as others will see it. */
export default function StoryCreate({ route }: ScreenProps<'StoryCreate'>) {
  const { image, fromLibrary = false, made: key } = route.params;
  // Runs on the first render alone: `newStory` takes its key from the clock, so calling it again
  // would begin another story. With neither an image nor a story under the key the result is
  // undefined, and the screen stays empty.
  const [start] = useState(() => (image ? newStory(image, fromLibrary) : madeStory(key ?? 0)));
  return start ? <Editor start={start} /> : null;
}

/**
 * Apart from the screen so that its hooks can count on a story: the screen renders it only when
 * one was found.
 */
function Editor({ start }: { start: Made }) {
  const words = useTexts(texts.StoryCreate);
  const { unableToReadAudio } = useTexts(Main);
  const { top, bottom } = useSafeAreaInsets();
  const isInFront = useInFront();
  const isFocused = useIsFocused();
  // Each save from here carries `isOpen: true`. As long as the list has it so, the story counts as
  // busy: this tab keeps its claim on it, `restoreStories` leaves it alone, and no card is shown
  // for it.
  const [made, setMade] = useState({ ...start, isOpen: true });
  // 'rests' shows the controls; 'moves' and 'over' fade them out and mount the bin, which opens at
  // 'over'.
  const [state, setState] = useState<'rests' | 'moves' | 'over'>('rests');
  const layers = useLayers(made, setMade);
  const { media, muted, music, key } = made;
  const film = isVideo(media);
  // A layer that is written anew stands in its sheet meanwhile.
  const shown = isFocused ? made : layers.withoutEdited;
  // Without any layer a tap on the bare page begins a text. The invisible surface that takes this
  // tap goes with the first layer, or it would lie among the layers.
  const isEmpty = made.texts.length + made.gifs.length + made.poll.length === 0;
  // A ref, not state: it must hold at once, for a second tap or an effect that comes before the
  // next render.
  const isOut = useRef(false);
  // Runs on mount too, so a new story is kept before anything is changed on it. Once `isOut` is
  // set, a save would put a story back that is thrown away, or replace the one on its way.
  useEffect(() => {
    if (!isOut.current) void keepStory(made);
  }, [made]);
  // Wherever the member is led from here, it waits for them.
  useEffect(() => () => changeStory(key, { isOpen: false }), [key]);
  // In the sheet over it the member tries another song.
  const isHushed = clipHeard.useValue();
  // Film and song hang on this one value, so they pause and go on together.
  const plays = isInFront && !isHushed;
  useSong({ id: String(key), music }, plays, () => showToast(unableToReadAudio));

  const leave = useLeaveGuard((go) =>
    openSheet('modalLeavePrevent', {
      title: words.cancelStory,
      text: words.cancelStoryDesc,
      dark: true,
      // The flag comes first, so that the effect above starts no further save. The cleanup's
      // `changeStory` may run after `forgetStory`: it finds no story under the key then and does
      // nothing.
      leave() {
        isOut.current = true;
        go();
        forgetStory(key);
      },
    }),
  );

  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
      <View style={styles.room}>
        <PageGround>
          {film ? (
            <BareFilm source={media.uri} paused={!plays} muted={muted} loop />
          ) : (
            <StoryPhoto source={media.uri} fromLibrary={made.fromLibrary} />
          )}
        </PageGround>
        <Board
          film={film}
          onPlace={layers.place}
          onMove={(next) => {
            if (next === 'over') vibrate(100);
            // What tells how texts are moved would lie over the bin.
            hideToasts();
            setState(next);
          }}
        >
          {isEmpty && (
            <Touchable
              aria-hidden
              tabIndex={-1}
              activeOpacity={1}
              style={StyleSheet.absoluteFill}
              onPress={() => layers.write()}
            />
          )}
          <StoryLayers
            story={shown}
            film={film}
            Holder={Movable}
            onPress={layers.write}
            poll={
              shown.poll[0] && (
                <Touchable accessibilityLabel={words.editPoll} onPress={layers.ask}>
                  <View style={styles.untouched}>
                    <StoryPoll poll={shown.poll[0]} still />
                  </View>
                </Touchable>
              )
            }
          />
        </Board>
        <Moving
          over={150}
          aria-hidden={state !== 'rests'}
          style={[
            styles.controls,
            state === 'rests' && isFocused ? { opacity: 1 } : { opacity: 0, pointerEvents: 'none' },
          ]}
        >
          <Tools made={made} change={setMade} layers={layers} />
          <PublishBar
            sound={film ? { muted, toggle: () => setMade({ ...made, muted: !muted }) } : undefined}
            onPublish={() => {
              // The second of two taps comes while the screen leaves.
              if (isOut.current) return;
              // Set before the story is handed over: the editor's copy knows nothing of the
              // sending, and saving it now would wipe that from the list.
              isOut.current = true;
              // Not awaited: it goes on after this screen is gone. The cleanup on leaving changes
              // `isOpen` alone, so the `sending` in the list stays.
              void publishStory(made);
              leave();
            }}
          />
        </Moving>
        {state !== 'rests' && <Bin open={state === 'over'} />}
      </View>
    </View>
  );
}

/**
 * `untouched` keeps the poll's own parts from taking the tap, so that it reaches the Touchable
 * around them. `controls` covers the whole room, and without `box-none` no finger would get to the
 * layers.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'black' },
  room: { flex: 1 },
  untouched: { pointerEvents: 'none' },
  controls: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
});

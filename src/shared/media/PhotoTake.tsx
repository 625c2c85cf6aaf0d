import { useRef, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Camera } from '../../platform/Camera';
import type { CameraHandle } from '../../platform/Camera.types';
import { vibrate } from '../../platform/haptics';
import type { ScreenProps } from '../open/names';
import { useOnTop } from '../open/useInFront';
import { inRow } from '../ui/inRow';
import { Icon } from '../ui/pictures/Icon';
import { ProgressLine } from '../ui/ProgressBar';
import { RoundButton } from '../ui/RoundButton';
import { Text } from '../ui/Text';
import { textShadow } from '../ui/textShadow';
import { Spinner } from '../ui/Spinner';
import { Squeeze } from '../ui/Squeeze';
import { useColors } from '../ui/theme';
import { showToast } from '../ui/Toast';
import { Main } from '../words/common';
import { useTexts } from '../words/texts';
import { chooseMedia } from './chooseMedia';
import { useReading } from './reading';
import { Media } from './texts';
import { disc } from '../ui/disc';

/** The camera over the whole screen, for one photo. */
export default function PhotoTake({ route, navigation }: ScreenProps<'PhotoTake'>) {
  const texts = useTexts(Media);
  const { close } = useTexts(Main);
  const colors = useColors();
  const { top, bottom } = useSafeAreaInsets();
  const camera = useRef<CameraHandle>(null);
  const { onTake, startsWith = 'back', theme } = route.params;
  const [side, setSide] = useState(startsWith);
  const [flash, setFlash] = useState(false);
  /** null: it sees nothing yet. */
  const [hasLight, setHasLight] = useState<boolean | null>(null);
  const [taking, setTaking] = useState(false);
  /** In the library: the camera rests. */
  const [choosing, setChoosing] = useState(false);
  // A call that comes in may want it: phones open one camera at a time.
  const isOnTop = useOnTop(true);
  const isReading = useReading();
  const isBusy = taking || isReading;
  const zoom = usePinch();

  async function take() {
    vibrate(80);
    setTaking(true);
    let photo = await camera.current?.takePhoto();
    if (!photo) {
      // A camera that has only just been turned needs a moment.
      await new Promise((resolve) => setTimeout(resolve, 700));
      photo = await camera.current?.takePhoto();
    }
    setTaking(false);
    // They have left meanwhile.
    if (!navigation.isFocused()) return;
    if (!photo) return showToast(texts.notTaken);
    if (!onTake) return navigation.replace('StoryCreate', { image: photo });
    navigation.goBack();
    onTake(photo);
  }

  async function choose() {
    setChoosing(true);
    const image = await chooseMedia({ videos: true });
    setChoosing(false);
    if (image) navigation.replace('StoryCreate', { image, fromLibrary: true });
  }

  return (
    <View
      style={styles.ground}
      // An old browser never tells that its library was closed without a choice; a touch does.
      onTouchStart={() => {
        if (!isReading) setChoosing(false);
      }}
      {...zoom.fingers}
    >
      {!choosing && isOnTop && (
        <Camera
          ref={camera}
          side={side}
          flash={flash}
          zoom={zoom.value}
          onReady={setHasLight}
          onFailed={() => showToast(texts.cameraRefused, 'long')}
          style={StyleSheet.absoluteFill}
        />
      )}
      <View style={[styles.top, { top: top + 8 }]}>
        <RoundButton {...onPicture} icon="close" label={close} onPress={navigation.goBack} />
        <View style={styles.tools}>
          <RoundButton
            {...onPicture}
            icon="camera-flip"
            label={texts.turnCamera}
            onPress={() => {
              setFlash(false);
              setSide(side === 'back' ? 'front' : 'back');
            }}
          />
          {side === 'back' && hasLight && (
            <RoundButton
              {...onPicture}
              icon={flash ? 'flash' : 'flash-off'}
              label={texts.flash}
              selected={flash}
              onPress={() => setFlash(!flash)}
            />
          )}
        </View>
      </View>
      {theme && (
        <View style={[styles.theme, { top: top + 120 }]}>
          <Text size="button" center numberOfLines={3} style={styles.themeWords}>
            {`${texts.theme} "${theme}"`}
          </Text>
        </View>
      )}
      {zoom.shows && (
        <View style={[styles.zoom, { bottom: Math.max(bottom, 8) + 126 }]}>
          <Icon name="magnify" size={18} color="white" />
          <ProgressLine
            share={zoom.value}
            label={texts.zoom}
            color="white"
            style={styles.zoomLine}
          />
        </View>
      )}
      <View style={[styles.bottom, { bottom: Math.max(bottom, 8) + 32 }]}>
        {isBusy && <Spinner size={50} color="white" />}
        {!isBusy && !onTake && (
          <Squeeze
            accessibilityLabel={texts.fromLibrary}
            onPress={() => void choose()}
            style={styles.library}
          >
            <Icon name="image-plus" size={26} color="white" />
          </Squeeze>
        )}
        {!isBusy && (
          <Squeeze
            accessibilityLabel={texts.take}
            disabled={hasLight === null}
            onPress={() => void take()}
            style={styles.disc}
          >
            <View
              style={[styles.capture, { borderColor: theme ? orange : colors.mainTextColor }]}
            />
          </Squeeze>
        )}
      </View>
    </View>
  );
}

const onPicture = { color: 'white', ground: 'shade', disc: 44 } as const;

const orange = 'rgb(255, 119, 20)';

/** Two fingers that part bring nearer what the camera sees; so does the wheel of a mouse. */
function usePinch() {
  const [value, setValue] = useState(0);
  const [shows, setShows] = useState(false);
  const start = useRef<{ spread: number; value: number }>(null);
  const end = useRef<ReturnType<typeof setTimeout>>(undefined);

  function change(next: number) {
    setValue(Math.min(1, Math.max(0, next)));
    setShows(true);
    clearTimeout(end.current);
    end.current = setTimeout(setShows, 1000, false);
  }

  return {
    value,
    shows,
    fingers: {
      onTouchMove({ nativeEvent: { touches } }: GestureResponderEvent) {
        const [one, two] = touches;
        if (!one || !two) return void (start.current = null);
        const spread = Math.hypot(one.pageX - two.pageX, one.pageY - two.pageY);
        if (!start.current) start.current = { spread, value };
        change(start.current.value + (spread - start.current.spread) / 300);
      },
      onTouchEnd: () => void (start.current = null),
      onWheel: ({ deltaY }: { deltaY: number }) => change(value - deltaY / 1000),
    },
  };
}

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: 'black' },
  top: {
    position: 'absolute',
    left: 16,
    right: 16,
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  tools: { gap: 12 },
  theme: {
    position: 'absolute',
    alignSelf: 'center',
    maxWidth: '85%',
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderRadius: 20,
    backgroundColor: 'rgba(255,255,255,.5)',
    pointerEvents: 'none',
  },
  themeWords: { color: 'white', ...textShadow(0, 1, 4, 'rgba(26,6,36,.8)') },
  zoom: {
    position: 'absolute',
    alignSelf: 'center',
    ...inRow(10),
    width: 154,
    height: 36,
    paddingHorizontal: 14,
    borderRadius: 18,
    backgroundColor: 'rgba(20,4,30,.56)',
    pointerEvents: 'none',
  },
  zoomLine: { flex: 1 },
  bottom: { position: 'absolute', left: 0, right: 0, height: 78, alignItems: 'center' },
  library: {
    position: 'absolute',
    left: 32,
    top: 14,
    width: 50,
    height: 50,
    borderWidth: 2,
    borderRadius: 15,
    borderColor: 'white',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(20,4,30,.38)',
  },
  disc: { ...disc(78), backgroundColor: 'rgba(255,255,255,.35)' },
  capture: {
    width: 70,
    height: 70,
    borderRadius: 35,
    borderWidth: 5,
    backgroundColor: 'rgba(255,255,255,.7)',
  },
});

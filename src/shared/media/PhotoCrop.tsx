import { useEffect, useRef, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { deleteFile } from '../../platform/files';
import { editPhoto } from '../../platform/media';
import type { ScreenProps } from '../open/names';
import { Button } from '../ui/Button';
import { OnColor } from '../ui/OnColor';
import { Photo } from '../ui/Photo';
import { Slider } from '../ui/Slider';
import { Text } from '../ui/Text';
import { showToast } from '../ui/Toast';
import { Main } from '../words/common';
import { useTexts } from '../words/texts';
import type { Lay } from './cropping';
import { atFirst, nearest, seenIn, shownSize, within } from './cropping';
import { Media } from './texts';

/** The most that others ever see of it, in pixels. */
const longest = 1920;

/** One finger moves the photo behind its frame, two bring it nearer. */
export default function PhotoCrop({ route, navigation }: ScreenProps<'PhotoCrop'>) {
  const texts = useTexts(Media);
  const main = useTexts(Main);
  const { photo, round, onCrop } = route.params;
  const { top, bottom } = useSafeAreaInsets();
  const across = Math.min(useWindowDimensions().width, 480) - 32;
  const frame = { width: across, height: round ? across : across / 2 };
  const [lay, setLay] = useState(atFirst);
  const [busy, setBusy] = useState(false);
  const touches = useDrag(lay, (next) => setLay(within(photo, frame, next)));
  const size = shownSize(photo, frame, lay);
  // Only what was cut out of it is kept.
  useEffect(() => () => void deleteFile(photo), [photo]);

  async function crop() {
    setBusy(true);
    const seen = seenIn(photo, frame, lay);
    const cut = await editPhoto(photo, { crop: seen, longest });
    setBusy(false);
    if (!cut) return showToast(main.errorOccured);
    navigation.goBack();
    onCrop(cut);
  }

  return (
    <OnColor>
      <View style={[styles.page, { paddingTop: top + 16, paddingBottom: bottom + 16 }]}>
        <View {...touches} style={styles.area}>
          <Photo
            source={photo.uri}
            style={[
              size,
              styles.photo,
              { transform: [{ translateX: lay.x }, { translateY: lay.y }] },
            ]}
          />
          <View style={[styles.frame, frame, round && { borderRadius: across / 2 }]} />
        </View>
        <View style={styles.tools}>
          <Text center>{texts.cropHint}</Text>
          <Slider
            label={texts.nearer}
            min={100}
            max={nearest * 100}
            value={Math.round(lay.zoom * 100)}
            onChange={(zoom) => setLay(within(photo, frame, { ...lay, zoom: zoom / 100 }))}
          />
          <Button full label={main.confirm} busy={busy} onPress={() => void crop()} />
          <Button kind="quiet" label={main.cancel} onPress={navigation.goBack} />
        </View>
      </View>
    </OnColor>
  );
}

/** What the fingers do to a photo since they came down. */
function useDrag(lay: Lay, onMove: (lay: Lay) => void) {
  const start = useRef<{ lay: Lay; x: number; y: number; spread: number }>(null);

  function move({ nativeEvent }: GestureResponderEvent) {
    const [one = nativeEvent, two] = nativeEvent.touches;
    const now = {
      x: one.pageX,
      y: one.pageY,
      spread: two ? Math.hypot(one.pageX - two.pageX, one.pageY - two.pageY) : 0,
    };
    const from = start.current;
    // Another finger has come or gone: it begins anew.
    if (!from || !from.spread !== !now.spread) return void (start.current = { lay, ...now });
    if (now.spread) onMove({ ...from.lay, zoom: (from.lay.zoom * now.spread) / from.spread });
    else onMove({ ...from.lay, x: from.lay.x + now.x - from.x, y: from.lay.y + now.y - from.y });
  }
  const end = () => void (start.current = null);

  return {
    onStartShouldSetResponder: () => true,
    onResponderTerminationRequest: () => false,
    onResponderGrant: move,
    onResponderMove: move,
    onResponderRelease: end,
    onResponderTerminate: end,
  };
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'black' },
  area: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  photo: { position: 'absolute' },
  frame: {
    borderWidth: 2,
    borderColor: 'white',
    boxShadow: '0px 0px 0px 1000px rgba(0,0,0,.6)',
    pointerEvents: 'none',
  },
  tools: { gap: 12, paddingTop: 16, paddingHorizontal: 16 },
});

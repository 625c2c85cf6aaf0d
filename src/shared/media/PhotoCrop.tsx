import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { deleteFile } from '../../platform/files';
import { editPhoto } from '../../platform/media';
import type { ScreenProps } from '../open/names';
import { Button } from '../ui/Button';
import { Followed } from '../ui/Followed';
import { home } from '../ui/Followed.types';
import { OnColor } from '../ui/OnColor';
import { Photo } from '../ui/Photo';
import { Slider } from '../ui/Slider';
import { Text } from '../ui/Text';
import { showToast } from '../ui/Toast';
import { Main } from '../words/common';
import { useTexts } from '../words/texts';
import { filling, nearest, seenIn, within } from './cropping';
import { Media } from './texts';

/** As many pixels as a phone is wide: a face comes with every card, also on a slow line. */
const longest = 1080;

/** One finger moves the photo behind its frame, two bring it nearer. */
export default function PhotoCrop({ route, navigation }: ScreenProps<'PhotoCrop'>) {
  const texts = useTexts(Media);
  const main = useTexts(Main);
  const { photo, round, onCrop } = route.params;
  const { top, bottom } = useSafeAreaInsets();
  const across = Math.min(useWindowDimensions().width, 480) - 32;
  const frame = { width: across, height: round ? across : across / 2 };
  const [at, setAt] = useState(home);
  const [busy, setBusy] = useState(false);
  // Only what was cut out of it is kept.
  useEffect(() => () => void deleteFile(photo), [photo]);

  async function crop() {
    setBusy(true);
    const seen = seenIn(photo, frame, at);
    const cut = await editPhoto(photo, { crop: seen, longest });
    setBusy(false);
    // They have left meanwhile.
    if (!navigation.isFocused()) return;
    if (!cut) return showToast(main.errorOccured);
    navigation.goBack();
    onCrop(cut);
  }

  return (
    <OnColor>
      <View style={[styles.page, { paddingTop: top + 16, paddingBottom: bottom + 16 }]}>
        <View style={styles.area}>
          <Followed
            way="anywhere"
            pinch
            at={at}
            within={(spot) => {
              'worklet';
              return within(photo, frame, spot);
            }}
            onDrop={setAt}
            style={styles.photo}
          >
            <Photo source={photo.uri} style={filling(photo, frame)} />
          </Followed>
          <View style={[styles.frame, frame, round && { borderRadius: across / 2 }]} />
        </View>
        <View style={styles.tools}>
          <Text center>{texts.cropHint}</Text>
          <Slider
            label={texts.nearer}
            min={100}
            max={nearest * 100}
            value={Math.round(at.scale * 100)}
            onChange={(scale) => setAt(within(photo, frame, { ...at, scale: scale / 100 }))}
          />
          <Button full label={main.confirm} busy={busy} onPress={() => void crop()} />
          <Button kind="quiet" label={main.cancel} onPress={navigation.goBack} />
        </View>
      </View>
    </OnColor>
  );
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

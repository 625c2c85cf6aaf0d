import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LocalFile } from '../../../platform/files';
import { vibrate } from '../../../platform/haptics';
import { pickMedia } from '../../../platform/media';
import { writeTexts } from '../../../platform/storage';
import { record, text } from '../../../app/net/shapes';
import { useRequest } from '../../../app/net/useRequest';
import { Main } from '../../../app/texts';
import { Photo } from '../../../app/ui/Photo';
import { Icon } from '../../../app/ui/pictures/Icon';
import { Text } from '../../../app/ui/Text';
import { Touchable } from '../../../app/ui/Touchable';
import { useTexts } from '../../../app/ui/texts';
import { UserNew } from '../texts';
import { Page } from './Page';

const Kept = record({ returnedValue: text });

interface TakenPhotoProps {
  onNext: () => void;
  onPhoto: (address: string) => void;
}

export function TakenPhoto({ onNext, onPhoto }: TakenPhotoProps) {
  const words = useTexts(UserNew);
  const { edit } = useTexts(Main);
  const [photo, setPhoto] = useState<LocalFile | null>(null);
  const [send, busy] = useRequest((picked: LocalFile) => ({
    path: '/app/users/userParams.php',
    fields: { type: 'profileImg', value: 'profileImg' },
    files: { profileImg: { ...picked, name: 'default' } },
    shape: Kept,
    toast: 'long',
    onDone({ returnedValue }) {
      void writeTexts({ userProfileImg: returnedValue });
      vibrate(50);
      onPhoto(picked.uri);
      onNext();
    },
    onRefused: () => vibrate([0, 50, 80, 50]),
  }));

  async function choose() {
    const picked = await pickMedia({ crop: 'round' });
    if (picked.outcome === 'picked') setPhoto(picked.media);
  }

  return (
    <Page
      title={words.PP}
      text={words.PPDesc}
      busy={busy}
      disabled={!photo}
      onSkip={onNext}
      onNext={() => photo && void send(photo)}
    >
      <View style={styles.stage}>
        <View style={[styles.orbit, styles.outer]} />
        <View style={[styles.orbit, styles.halo]} />
        <View style={[styles.orbit, styles.dashes]} />
        <Touchable
          accessibilityLabel={photo ? edit : words.choose}
          disabled={busy}
          style={styles.face}
          onPress={() => void choose()}
        >
          {photo ? (
            <Photo source={photo.uri} style={styles.face} />
          ) : (
            <Icon name="camera-plus" size={56} color="white" />
          )}
        </Touchable>
        {stickers.map(({ sign, ...place }) => (
          <View key={sign} style={[styles.sticker, place]}>
            <Text style={styles.sign}>{sign}</Text>
          </View>
        ))}
      </View>
      <Touchable style={styles.choose} disabled={busy} onPress={() => void choose()}>
        <Icon name={photo ? 'pencil' : 'image'} size={18} color="white" />
        <Text size="message" weight="semi" style={styles.white}>
          {photo ? edit : words.choose}
        </Text>
      </Touchable>
    </Page>
  );
}

const stickers = [
  { sign: '😍', left: 6, top: 26, transform: [{ rotate: '-12deg' }] },
  { sign: '🔥', right: 0, top: 60, transform: [{ rotate: '10deg' }] },
  { sign: '💬', right: 8, bottom: 34, transform: [{ rotate: '8deg' }] },
  { sign: '🎉', left: 10, bottom: 46, transform: [{ rotate: '-8deg' }] },
];

const styles = StyleSheet.create({
  stage: {
    alignSelf: 'center',
    width: 300,
    height: 300,
    alignItems: 'center',
    justifyContent: 'center',
  },
  orbit: { position: 'absolute', borderRadius: 140 },
  outer: { width: 278, height: 278, borderWidth: 1, borderColor: 'rgba(255,255,255,.14)' },
  halo: { width: 214, height: 214, backgroundColor: 'rgba(255,255,255,.09)' },
  dashes: {
    width: 174,
    height: 174,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: 'rgba(255,255,255,.85)',
  },
  face: {
    width: 150,
    height: 150,
    borderRadius: 75,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: 'rgba(64,0,93,.3)',
  },
  sticker: {
    position: 'absolute',
    width: 50,
    height: 50,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,.16)',
  },
  sign: { fontSize: 26, lineHeight: 34 },
  choose: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 44,
    paddingHorizontal: 20,
    borderRadius: 22,
    backgroundColor: 'rgba(0,0,0,.2)',
  },
  white: { color: 'white' },
});

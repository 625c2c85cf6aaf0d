import { useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import type { LocalFile } from '../../../platform/files';
import { vibrate } from '../../../platform/haptics';
import { writeTexts } from '../../../platform/storage';
import { chooseMedia } from '../../../shared/media/chooseMedia';
import { useReading } from '../../../shared/media/reading';
import { SendingBar } from '../../../shared/media/SendingBar';
import { record, text } from '../../../shared/net/shapes';
import { useRequest } from '../../../shared/ask/useRequest';
import { inRow } from '../../../shared/ui/inRow';
import { Main } from '../../../shared/words/common';
import { buzzNo } from '../../../shared/ui/buzzes';
import { disc } from '../../../shared/ui/disc';
import { Photo } from '../../../shared/ui/Photo';
import { Icon } from '../../../shared/ui/pictures/Icon';
import { Text } from '../../../shared/ui/Text';
import { Touchable } from '../../../shared/ui/Touchable';
import { useTexts } from '../../../shared/words/texts';
import { UserNew } from '../texts';
import { Halo } from './Halo';
import { Page } from './Page';

const Kept = record({ returnedValue: text });

interface TakenPhotoProps {
  /** What the service has already: whoever goes back finds it there. */
  sent: LocalFile | null;
  onSent: (photo: LocalFile) => void;
  onNext: () => void;
}

export function TakenPhoto({ sent, onSent, onNext }: TakenPhotoProps) {
  const words = useTexts(UserNew);
  const { edit } = useTexts(Main);
  const { height } = useWindowDimensions();
  const [photo, setPhoto] = useState(sent);
  const isReading = useReading();
  const [send, busy, sending] = useRequest((picked: LocalFile) => ({
    path: '/app/users/userParams.php',
    fields: { type: 'profileImg', value: 'profileImg' },
    files: { profileImg: { ...picked, name: 'default' } },
    shape: Kept,
    toast: 'long',
    onDone({ returnedValue }) {
      void writeTexts({ userProfileImg: returnedValue });
      vibrate(50);
      onSent(picked);
      onNext();
    },
    onRefused: buzzNo,
  }));

  async function choose() {
    const picked = await chooseMedia({ crop: 'round' });
    if (picked) setPhoto(picked);
  }

  return (
    <Page
      title={words.PP}
      text={words.PPDesc}
      busy={busy || isReading}
      disabled={!photo}
      onSkip={onNext}
      onNext={() => (photo === sent ? onNext() : photo && void send(photo))}
      footer={sending && <SendingBar sending={sending} color="white" style={styles.sending} />}
    >
      <Halo scale={height < 640 ? 0.8 : 1}>
        <Touchable
          accessibilityLabel={photo ? edit : words.choose}
          disabled={busy}
          style={styles.face}
          onPress={() => void choose()}
        >
          {photo ? (
            <Photo source={photo.uri} style={styles.photo} />
          ) : (
            <Icon name="camera-plus" size={56} color="white" />
          )}
        </Touchable>
      </Halo>
      <Touchable style={styles.choose} disabled={busy} onPress={() => void choose()}>
        <Icon name={photo ? 'pencil' : 'image'} size={18} color="white" />
        <Text size="message" weight="semi" color="white">
          {photo ? edit : words.choose}
        </Text>
      </Touchable>
    </Page>
  );
}

const styles = StyleSheet.create({
  face: {
    ...disc(150),
    overflow: 'hidden',
    backgroundColor: 'rgba(64,0,93,.3)',
    boxShadow: '0px 12px 32px rgba(64,0,93,.4)',
  },
  photo: { width: 150, height: 150 },
  sending: { flex: 1 },
  choose: {
    alignSelf: 'center',
    ...inRow(8),
    height: 44,
    paddingHorizontal: 20,
    borderRadius: 22,
    backgroundColor: 'rgba(0,0,0,.2)',
  },
});

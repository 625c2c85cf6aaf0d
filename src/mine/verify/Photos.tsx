import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { deleteFile } from '../../platform/files';
import type { Media } from '../../platform/media.types';
import { useRequest } from '../../shared/ask/useRequest';
import { openCamera } from '../../shared/media/openCamera';
import { SendingBar } from '../../shared/media/SendingBar';
import { number, record } from '../../shared/net/shapes';
import { useLeaveGuard } from '../../shared/open/useLeaveGuard';
import { Button } from '../../shared/ui/Button';
import { Photo } from '../../shared/ui/Photo';
import { StateView } from '../../shared/ui/StateView';
import { Text } from '../../shared/ui/Text';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import * as texts from './texts';

const path = '/app/users/profileVerificationActions.php';

type Step = 'selfie' | 'identity';

/** First the member, then their document. Neither photo outlives this page on the device. */
export function Photos({ onSent }: { onSent: () => void }) {
  const words = useTexts(texts.ProfileVerification);
  const main = useTexts(Main);
  const { bottom } = useSafeAreaInsets();
  const [step, setStep] = useState<Step>('selfie');
  const [photos, setPhotos] = useState<Partial<Record<Step, Media>>>({});
  const photo = photos[step];

  const [check, checking, checkSending] = useRequest((checked: Media) => ({
    path,
    fields: { action: 'checkPicture' },
    files: { img: { ...checked, name: 'tempIMG' } },
    toast: 'long',
  }));
  const [send, isSending, sending] = useRequest(({ selfie, identity }: typeof photos) => ({
    path,
    fields: { action: 'askVerification' },
    files: {
      dataPhotoSelfie: selfie && { ...selfie, name: 'tempIMG1' },
      dataPhotoIdentity: identity && { ...identity, name: 'tempIMG2' },
    },
    // It waits already, though no answer came.
    arrival: { look: { path, fields: { action: 'checkVerificationStatus' }, shape: isWaiting } },
    toast: 'long',
    onDone: onSent,
  }));
  const busy = checking || isSending;
  // The way back leads to the selfie before it leads out, where both photos would be gone.
  useLeaveGuard(step === 'identity' && !busy ? () => setStep('selfie') : null);

  async function confirm(checked: Media) {
    const reply = await check(checked);
    if (reply?.outcome !== 'done') return;
    if (step === 'selfie') setStep('identity');
    else void send(photos);
  }

  function take() {
    const startsWith = step === 'selfie' ? 'front' : 'back';
    function onTake(taken: Media) {
      if (photo) void deleteFile(photo);
      setPhotos({ ...photos, [step]: taken });
    }
    void openCamera(words.cameraClosed, { startsWith, onTake }, true);
  }

  const forget = useEffectEvent(() => {
    for (const taken of Object.values(photos)) void deleteFile(taken);
  });
  useEffect(() => forget, []);

  const isSelfie = step === 'selfie';
  const title = isSelfie ? 'Selfie' : words.iddCard;
  return (
    <View style={[styles.page, { paddingBottom: Math.max(bottom, 16) }]}>
      <Text size="username" color="quiet" center>
        {`${words.step} ${isSelfie ? 1 : 2} / 2 · ${title}`}
      </Text>
      {photo ? (
        <>
          <Photo source={photo.uri} label={title} style={styles.photo} />
          <Text size="username" color="quiet" center>
            {words.avertRGPD}
          </Text>
          <SendingBar sending={sending ?? checkSending} />
          <Button full label={main.confirm} busy={busy} onPress={() => void confirm(photo)} />
          <Button kind="quiet" label={main.edit} disabled={busy} onPress={take} />
        </>
      ) : (
        <StateView
          icon={isSelfie ? 'camera-account' : 'card-account-details-outline'}
          sticker={isSelfie ? '🤳' : '🪪'}
          title={title}
          text={isSelfie ? words.takeSelfie : words.iddCardDesc}
          action={{
            icon: 'camera',
            label: isSelfie ? words.takeSelfieBtn : words.takePhoto,
            onPress: take,
          }}
        />
      )}
    </View>
  );
}

const Standing = record({ statusPage: number });
const waiting = 2;

const isWaiting = (value: unknown) => (Standing(value)?.statusPage === waiting ? {} : null);

const styles = StyleSheet.create({
  page: { flex: 1, gap: 12, paddingHorizontal: 16 },
  photo: { flex: 1, minHeight: 0, width: '100%', borderRadius: 15 },
});

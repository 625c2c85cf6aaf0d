import { StyleSheet, View } from 'react-native';
import type { Media } from '../../platform/media.types';
import { useRequest } from '../../shared/ask/useRequest';
import { chooseHere } from '../../shared/media/chooseMedia';
import { useReading } from '../../shared/media/reading';
import { SendingBar } from '../../shared/media/SendingBar';
import type { UnsentMessage } from '../../shared/media/unsent';
import { id, record } from '../../shared/net/shapes';
import { pushScreen } from '../../shared/open/navigation';
import { changeOwnRecord } from '../../shared/state/ownRecord';
import { useStore } from '../../shared/state/store';
import { Button } from '../../shared/ui/Button';
import { Face } from '../../shared/ui/Face';
import { Photo } from '../../shared/ui/Photo';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { StepFoot } from './StepFoot';
import { MissMisterRegister } from './texts';

const Kept = record({ returnedValue: id });

interface OwnPictureProps {
  unsent: UnsentMessage;
  onBack: () => void;
  onNext: () => void;
}

/** The candidate's picture is that of their profile. A new one goes there with the next step. */
export function OwnPicture({ unsent, onBack, onNext }: OwnPictureProps) {
  const texts = useTexts(MissMisterRegister);
  const picture = useStore((state) => state.profileUpdate.userInfos.profile_img);
  const { photo } = unsent.message;
  const isReading = useReading();
  const isThere = photo !== null || !['', 'default.png'].includes(picture);

  const [save, isSaving, sending] = useRequest((chosen: Media) => ({
    path: '/app/users/userParams.php',
    fields: { type: 'profileImg', value: 'profileImg' },
    files: { profileImg: { ...chosen, name: 'default' } },
    shape: Kept,
    toast: 'long',
    onDone({ returnedValue }) {
      changeOwnRecord({ profile_img: returnedValue });
      unsent.change({ photo: null });
      onNext();
    },
  }));

  async function choose() {
    const chosen = await chooseHere();
    if (!chosen) return;
    const onCrop = (cut: Media) => unsent.change({ photo: cut });
    pushScreen('PhotoCrop', { photo: chosen, round: true, onCrop });
  }

  return (
    <>
      <Text size="screen" role="heading" center>
        {texts.pp}
      </Text>
      {photo ? (
        <Photo source={photo.uri} label={texts.pp} style={styles.photo} />
      ) : isThere ? (
        <Face picture={picture} size={150} />
      ) : (
        <View style={[styles.photo, styles.none]}>
          <Icon name="camera-plus" size={56} color="white" />
        </View>
      )}
      <Text color={isThere ? 'quiet' : undefined} weight={isThere ? undefined : 'semi'} center>
        {isThere ? texts.ppDesc : texts.ppError}
      </Text>
      <Button
        small
        kind="second"
        ground="loggedOut"
        icon={isThere ? 'pencil' : 'camera-plus'}
        label={isThere ? texts.edit : texts.addPp}
        disabled={isSaving}
        onPress={() => void choose()}
      />
      <SendingBar sending={sending} color="white" />
      <StepFoot
        disabled={!isThere}
        busy={isSaving || isReading}
        onBack={onBack}
        onNext={() => (photo ? void save(photo) : onNext())}
      />
    </>
  );
}

const styles = StyleSheet.create({
  photo: { width: 150, height: 150, borderRadius: 75 },
  none: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,.25)' },
});

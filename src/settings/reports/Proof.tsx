/*
 * Lets the member add one picture to a report, or take it away again. It keeps no state: the
 * picture and the ways to change it belong to ContentReport, so the choice survives the change
 * from reasons to words.
 */
import { StyleSheet, View } from 'react-native';
import type { Attachment } from '../../shared/media/useAttachment';
import { Button } from '../../shared/ui/Button';
import { Photo } from '../../shared/ui/Photo';
import { useTexts } from '../../shared/words/texts';
import { ContentReport } from '../texts';

/**
 * The preview's height is fixed and its width follows the picture: 1200 by 1600 gives 80 * 1200 /
 * 1600 = 60. Where the sum gives no number, or 0, it is 80 wide.
 */
const height = 80;

interface ProofProps {
  picture: Attachment;
  disabled: boolean;
}

/** A picture that shows what happened. */
export function Proof({ picture: { media, choose, remove }, disabled }: ProofProps) {
  const texts = useTexts(ContentReport);
  return (
    <View style={styles.proof}>
      <Button
        small
        kind="second"
        icon={media ? 'close' : 'image-plus'}
        label={media ? texts.deletePicture : texts.addImage}
        disabled={disabled}
        onPress={media ? remove : choose}
      />
      {media && (
        <Photo
          source={media.uri}
          label={media.name}
          fit="contain"
          style={[styles.photo, { width: (height * media.width) / media.height || height }]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  proof: { gap: 12, alignItems: 'center' },
  photo: { height, maxWidth: '100%', borderRadius: 10 },
});

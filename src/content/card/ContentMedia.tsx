import { StyleSheet } from 'react-native';
import { getMediaURL, videoFolder } from '../../shared/net/medias';
import { pushScreen } from '../../shared/open/navigation';
import type { Opinion, Poll } from '../../shared/state/records';
import { Box, Tap } from '../../shared/ui/Light';
import { Photo } from '../../shared/ui/Photo';
import { showPictures } from '../../shared/media/showPictures';
import { Sign } from '../../shared/ui/Sign';
import { useTexts } from '../../shared/words/texts';
import { Card } from './texts';

interface ContentMediaProps {
  item: Poll | Opinion;
  /** A picture's file, or the address of a video's folder. */
  file: string;
}

/** The picture or video of a content. */
export function ContentMedia({ item, file }: ContentMediaProps) {
  const { photo, watch } = useTexts(Card);
  if (file.includes('image')) {
    const source = getMediaURL('contents/polls/polls_media/', file);
    return (
      <Tap label={photo} style={styles.media} onPress={() => showPictures([source])}>
        <Photo source={source} style={styles.picture} />
      </Tap>
    );
  }
  return (
    <Tap
      label={watch}
      style={styles.media}
      onPress={() => pushScreen('Video', { folder: file, caption: item })}
    >
      <Photo source={videoFolder.preview(file)} style={styles.picture} />
      <Box style={styles.veil}>
        <Sign name="play" style={styles.play} />
      </Box>
    </Tap>
  );
}

const styles = StyleSheet.create({
  media: { height: 300, marginBottom: 8, borderRadius: 10, overflow: 'hidden' },
  picture: { width: '100%', height: '100%', backgroundColor: 'rgba(127,0,133,.08)' },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,.3)',
  },
  play: {
    boxSizing: 'border-box',
    width: 52,
    fontSize: 24,
    lineHeight: 48,
    textAlign: 'center',
    borderWidth: 2,
    borderStyle: 'solid',
    borderColor: 'white',
    borderRadius: 26,
    overflow: 'hidden',
    color: 'white',
    backgroundColor: 'rgb(152, 7, 101)',
  },
});

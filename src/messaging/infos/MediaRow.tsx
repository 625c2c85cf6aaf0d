/*
 * Draws one row of the media shared in a conversation. MediaRow lays out the tiles and Media picks
 * the form of each by its type: an image opens enlarged, a video opens the player screen. What
 * source means depends on that type, so it must not be used before the type is known.
 */
import { StyleSheet } from 'react-native';
import { showPictures } from '../../shared/media/showPictures';
import { getMediaURL, videoFolder } from '../../shared/net/medias';
import { pushScreen } from '../../shared/open/navigation';
import { Box, Tap, Words } from '../../shared/ui/Light';
import { Photo } from '../../shared/ui/Photo';
import { Sign } from '../../shared/ui/Sign';
import { fonts } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import type { SharedMedia } from './records';
import { MessagesInfos } from './texts';

/** Up to three photos and videos, side by side. */
export function MediaRow({ medias }: { medias: readonly SharedMedia[] }) {
  return (
    <Box style={styles.row}>
      {medias.map((media) => (
        <Media key={media.id} media={media} />
      ))}
    </Box>
  );
}

/**
 * SharedMedia admits just the two kinds, so whatever isn't an image is drawn as a video.
 */
function Media({ media: { type, source } }: { media: SharedMedia }) {
  const texts = useTexts(MessagesInfos);
  const { borderColor } = useColors();
  // The theme's border colour fills the tile wherever no picture covers it.
  const ground = { backgroundColor: borderColor };
  if (type === 'image') {
    // The tile and the enlarged view use the same address.
    const picture = getMediaURL('social/msg_media/', source);
    return (
      <Tap label={texts.photo} onPress={() => showPictures([picture])} style={styles.media}>
        <Photo source={picture} style={[styles.picture, ground]} />
      </Tap>
    );
  }
  // For a video the source is a folder: the preview picture is derived from it, and the player
  // receives the folder itself.
  return (
    <Tap
      label={texts.video}
      onPress={() => pushScreen('Video', { folder: source })}
      style={[styles.media, ground]}
    >
      <Photo source={videoFolder.preview(source)} blur={2} style={styles.picture} />
      <Box style={styles.veil}>
        <Sign name="play-circle" style={styles.play} />
        <Words style={styles.word}>{texts.video}</Words>
      </Box>
    </Tap>
  );
}

/**
 * Colours the play sign only; the word beneath it is grey.
 */
const ink = 'rgb(119,16,128)';

/**
 * The row's height of 100 is a tile's 94 plus the 6 of padding that parts it from the next row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignSelf: 'center',
    gap: 9,
    width: '80%',
    height: 100,
    paddingBottom: 6,
  },
  // A last row keeps the width of those before it.
  media: { width: '31.4%', height: 94, borderRadius: 10, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    backgroundColor: 'rgba(255,255,255,.55)',
  },
  play: { fontSize: 28, lineHeight: 28, color: ink },
  word: { ...fonts.bold, fontSize: 13, lineHeight: 18, color: 'rgb(50,50,50)' },
});

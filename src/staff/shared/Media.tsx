import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { showPictures } from '../../shared/media/showPictures';
import type { MediaFolder } from '../../shared/net/medias';
import { getMediaURL, videoFolder } from '../../shared/net/medias';
import { pushScreen } from '../../shared/open/navigation';
import { Photo } from '../../shared/ui/Photo';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { Touchable } from '../../shared/ui/Touchable';

interface MediaProps {
  folder: MediaFolder;
  /** A picture of that folder, or the address of a video's own. */
  file: string;
  /** What it shows, for those who can't see it. */
  label: string;
  /** On a shade, at its top. */
  caption?: string;
  /** Nothing of it is cut off. */
  whole?: boolean;
  /** In place of showing it whole. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

const isFilm = (file: string) => file.includes('https://');

export function showMedia(folder: MediaFolder, file: string): void {
  if (isFilm(file)) pushScreen('Video', { folder: file });
  else showPictures([getMediaURL(folder, file)]);
}

/** A picture or a video that somebody has sent; a touch shows it whole. */
export function Media({ folder, file, label, caption, whole, onPress, style }: MediaProps) {
  const { tint } = useColors();
  return (
    <Touchable
      accessibilityLabel={label}
      onPress={onPress ?? (() => showMedia(folder, file))}
      style={[styles.media, { backgroundColor: tint }, style]}
    >
      <Photo
        source={isFilm(file) ? videoFolder.preview(file) : getMediaURL(folder, file)}
        fit={whole ? 'contain' : 'cover'}
        style={styles.fill}
      />
      {isFilm(file) && (
        <Icon name="play-circle-outline" size={44} color="white" style={styles.play} />
      )}
      {caption && (
        <View style={styles.caption}>
          <Text size="date" weight="bold" numberOfLines={1} color="white">
            {caption}
          </Text>
        </View>
      )}
    </Touchable>
  );
}

/** What a case is about, large enough to decide. */
export function CasePhoto({ pseudo, ...media }: Omit<MediaProps, 'label'> & { pseudo: string }) {
  return <Media {...media} whole label={`Agrandir la photo de ${pseudo}`} style={styles.whole} />;
}

const styles = StyleSheet.create({
  media: { height: 150, borderRadius: 10, overflow: 'hidden' },
  whole: { height: 300, marginTop: 10, marginHorizontal: 16, borderRadius: 15 },
  fill: { ...StyleSheet.absoluteFill },
  play: { position: 'absolute', top: '50%', left: '50%', marginTop: -22, marginLeft: -22 },
  caption: {
    alignSelf: 'flex-start',
    maxWidth: '92%',
    margin: 8,
    paddingVertical: 3,
    paddingHorizontal: 8,
    borderRadius: 7,
    backgroundColor: 'rgba(0,0,0,.6)',
  },
});

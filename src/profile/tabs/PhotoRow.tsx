/*
 * Draws one row of contest photos and hands the entry that is tapped to onOpen.
 */
import { StyleSheet } from 'react-native';
import { getMediaURL } from '../../shared/net/medias';
import { Box, Tap } from '../../shared/ui/Light';
import { Photo } from '../../shared/ui/Photo';
import type { PhotoEntry } from '../records';

interface PhotoRowProps {
  photos: PhotoEntry[];
  onOpen: (photo: PhotoEntry) => void;
}

/** Three entries of the photo contest. */
export function PhotoRow({ photos, onOpen }: PhotoRowProps) {
  // Each photo passed in is drawn; the caller has to split a longer list into threes. The theme
  // serves as label when the legend is null or undefined.
  return (
    <Box style={styles.row}>
      {photos.map((photo) => (
        <Tap
          key={photo.id}
          label={photo.legend ?? photo.theme}
          onPress={() => onOpen(photo)}
          style={styles.cell}
        >
          <Photo
            source={getMediaURL('events/vuzidirizo_medias/', photo.photo)}
            style={styles.photo}
          />
        </Tap>
      ))}
    </Box>
  );
}

/**
 * Three cells take 96% of the width, and the 4% left must hold two gaps of 5, which works from 250
 * upwards.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 5, marginBottom: 5, paddingHorizontal: 5 },
  cell: { width: '32%', height: 250 },
  photo: { width: '100%', height: '100%', borderRadius: 7 },
});

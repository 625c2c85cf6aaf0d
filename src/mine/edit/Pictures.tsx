/*
 * Shows the profile's three pictures in a row, over the cover if there is one, and reports which
 * was pressed. Everything drawn comes from the draft, so a picture just cropped appears before it
 * is saved. A place number leads through the places map to the draft's field, and addressOf turns
 * what that field holds into something that can be displayed. The parent decides what a press
 * does.
 */
import { StyleSheet, View } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import type { MediaFolder } from '../../shared/net/medias';
import { getMediaURL } from '../../shared/net/medias';
import { disc } from '../../shared/ui/disc';
import { Photo } from '../../shared/ui/Photo';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { textShadow } from '../../shared/ui/textShadow';
import { Touchable } from '../../shared/ui/Touchable';
import { brandGradient, useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import type { Draft, Kept } from './draft';
import * as texts from './texts';

/** The pictures of a profile, by their numbers. */
export const places = { 1: 'profile_img', 2: 'profile_img2', 3: 'profile_img3' } as const;
/**
 * The numbers 1, 2 and 3, taken from the keys of places, so a place added there widens this type
 * as well.
 */
export type Place = keyof typeof places;

/** Where a file can be seen, whoever has it. */
export function addressOf(folder: MediaFolder, file: Exclude<Kept, null>): string {
  // A string is the name of a file in the given folder; anything else is a file on the device,
  // which brings its own uri. Null has no address, so callers check for it first.
  return typeof file === 'string' ? getMediaURL(folder, file) : file.uri;
}

interface PicturesProps {
  draft: Draft;
  disabled: boolean;
  onPress: (place: Place) => void;
}

/** The three pictures over the cover, as others see them. */
export function Pictures({ draft, disabled, onPress }: PicturesProps) {
  // The cover is drawn first and so lies beneath the pictures, with a gradient over it that
  // darkens downwards. The pictures go in the order 2, 1, 3, which puts the main one in the
  // middle.
  const { profileCover: cover } = draft;
  return (
    <View style={styles.band}>
      {cover && (
        <>
          <Photo
            source={addressOf('users/cover_profile_media/', cover)}
            style={StyleSheet.absoluteFill}
          />
          <Gradient
            colors={['rgba(20,10,50,.08)', 'rgba(20,10,50,.42)']}
            style={StyleSheet.absoluteFill}
          />
        </>
      )}
      {([2, 1, 3] as const).map((place) => (
        <Picture
          key={place}
          place={place}
          file={draft[places[place]]}
          onCover={cover !== null}
          disabled={disabled}
          onPress={() => onPress(place)}
        />
      ))}
    </View>
  );
}

interface PictureProps extends Pick<PicturesProps, 'disabled'> {
  place: Place;
  file: Kept;
  onCover: boolean;
  onPress: () => void;
}

function Picture({ place, file, onCover, disabled, onPress }: PictureProps) {
  const words = useTexts(texts.ProfileEdit);
  const colors = useColors();
  // Place 1 is the main picture: larger than the others and captioned with a word, where the
  // others read "#2" and "#3".
  const isMain = place === 1;
  return (
    <Touchable
      accessibilityLabel={`${words.profilePicture} ${place}`}
      disabled={disabled}
      onPress={onPress}
      style={styles.place}
    >
      <View style={isMain ? styles.main : styles.other}>
        <View style={[styles.face, { backgroundColor: colors.borderColor }]}>
          {file ? (
            <Photo source={addressOf('users/avatars/', file)} style={StyleSheet.absoluteFill} />
          ) : (
            <Icon name="account" size={56} color="thirdTextColor" />
          )}
        </View>
        <Gradient
          colors={brandGradient}
          angle={135}
          style={[styles.pencil, { borderColor: colors.backgroundColor }]}
        >
          <Icon name="pencil" size={15} color="white" />
        </Gradient>
      </View>
      <Text
        size={isMain ? 'name' : 'username'}
        weight="bold"
        color="quiet"
        style={[styles.name, onCover && styles.onCover]}
      >
        {isMain ? words.main : `#${place}`}
      </Text>
    </Touchable>
  );
}

/**
 * The face's radius of 50 is half of the main's 100 and more than half of the others' 88, so both
 * come out round. The pencil is a sibling of the face, not its child, because the face cuts off
 * what overflows and the pencil hangs 3 beyond the edge.
 */
const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-around',
    paddingVertical: 12,
    paddingHorizontal: 8,
    overflow: 'hidden',
  },
  place: { alignItems: 'center' },
  main: { width: 100, height: 100 },
  other: { width: 88, height: 88 },
  face: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 50,
    overflow: 'hidden',
  },
  pencil: { position: 'absolute', right: -3, bottom: -3, ...disc(31), borderWidth: 3 },
  name: { marginTop: 7, lineHeight: 20 },
  onCover: { color: 'white', ...textShadow(0, 1, 2, 'rgba(0,0,0,.8)') },
});

import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Media } from '../../platform/media.types';
import { chooseMedia } from '../../shared/media/chooseMedia';
import { storyPicture } from '../../shared/media/storyPictures';
import { Photo } from '../../shared/ui/Photo';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Touchable } from '../../shared/ui/Touchable';
import { useTexts } from '../../shared/words/texts';
import type { OwnStory } from './records';
import { StoriesProfileCreate } from './texts';

interface CoverProps {
  /** Address of the present one. */
  source: string;
  stories: OwnStory[];
  /** Id of the story whose picture it is; empty: it is a picture of its own. */
  chosen: string;
  onStory: (id: string) => void;
  onPicture: (picture: Media) => void;
}

/** What stands for the stories on the profile: the picture of one of them, or another one. */
export function Cover({ source, stories, chosen, onStory, onPicture }: CoverProps) {
  const texts = useTexts(StoriesProfileCreate);
  const { bottom } = useSafeAreaInsets();

  async function choose() {
    const picture = await chooseMedia({ crop: 'round' });
    if (picture) onPicture(picture);
  }

  return (
    <View style={styles.page}>
      <Photo source={source} style={StyleSheet.absoluteFill} />
      <View style={[StyleSheet.absoluteFill, styles.veil]} />
      <View style={styles.middle}>
        <Photo source={source} style={styles.cover} />
      </View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={[styles.strip, { marginBottom: bottom }]}
        contentContainerStyle={styles.row}
      >
        <Touchable
          accessibilityLabel={texts.coverPicture}
          onPress={() => void choose()}
          style={[styles.picture, styles.add]}
        >
          <Icon name="image-plus" color="white" />
        </Touchable>
        {stories.map(({ id, photo, date }) => (
          <Touchable
            key={id}
            accessibilityLabel={`${texts.useStory}, ${date}`}
            aria-pressed={id === chosen}
            onPress={() => onStory(id)}
          >
            <Photo
              source={storyPicture(photo)}
              style={[styles.picture, id === chosen && styles.chosen]}
            />
          </Touchable>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'black' },
  veil: { backgroundColor: 'rgba(0,0,0,.7)' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  cover: { width: 240, height: 240, borderRadius: 120 },
  strip: { flexGrow: 0 },
  row: { gap: 8, padding: 16 },
  picture: { width: 48, height: 48, borderRadius: 10 },
  chosen: { borderWidth: 2, borderColor: 'white' },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,.2)',
  },
});

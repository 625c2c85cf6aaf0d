import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { storyPicture } from '../../shared/media/storyPictures';
import { pushScreen } from '../../shared/open/navigation';
import { Photo } from '../../shared/ui/Photo';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Bone, Skeleton } from '../../shared/ui/Skeleton';
import { StateView } from '../../shared/ui/StateView';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useTexts } from '../../shared/words/texts';
import type { OwnStory } from './records';
import { StoriesProfileCreate } from './texts';

interface StoryGridProps {
  stories: OwnStory[];
  chosen: string[];
  onPress: (id: string) => void;
  onCreate: () => void;
}

/** How many more are drawn when their end comes near. */
const step = 30;

/** The member's own stories, to choose from. */
export function StoryGrid({ stories, chosen, onPress, onCreate }: StoryGridProps) {
  const texts = useTexts(StoriesProfileCreate);
  const [drawn, setDrawn] = useState(step);
  if (stories.length === 0) {
    return (
      <StateView
        icon="camera-plus"
        sticker="✨"
        title={texts.noStories}
        text={texts.noStoriesDesc}
        action={{ label: texts.create, onPress: onCreate }}
      />
    );
  }
  return (
    <ScrollView
      contentContainerStyle={styles.page}
      scrollEventThrottle={100}
      onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
        const left = contentSize.height - contentOffset.y - 2 * layoutMeasurement.height;
        if (left < 0 && drawn < stories.length) setDrawn(drawn + step);
      }}
    >
      <Text size="screen">{texts.selectElement}</Text>
      <Text color="quiet" style={styles.text}>
        {texts.desc}
      </Text>
      <View style={styles.grid}>
        {stories.slice(0, drawn).map((story) => {
          const isChosen = chosen.includes(story.id);
          return (
            <Touchable
              key={story.id}
              accessibilityRole="checkbox"
              accessibilityLabel={`${texts.pick}, ${story.date}`}
              aria-checked={isChosen}
              onPress={() => onPress(story.id)}
              onLongPress={() => pushScreen('StoriesShow', { story })}
              style={styles.cell}
            >
              <Photo
                source={storyPicture(story.photo)}
                style={[styles.picture, isChosen && styles.chosen]}
              />
              <View style={[styles.mark, isChosen && styles.full]}>
                {isChosen && <Icon name="check" size={14} color="white" />}
              </View>
            </Touchable>
          );
        })}
      </View>
    </ScrollView>
  );
}

export function StoryGridSkeleton() {
  return (
    <Skeleton style={styles.page}>
      <Bone width="60%" height={22} />
      <View style={[styles.grid, styles.text]}>
        {Array.from({ length: 9 }, (_, place) => (
          <View key={place} style={styles.cell}>
            <Bone height={190} radius={10} />
          </View>
        ))}
      </View>
    </Skeleton>
  );
}

const styles = StyleSheet.create({
  page: { paddingVertical: 16, paddingHorizontal: 12 },
  text: { marginTop: 4, marginBottom: 16 },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '33.33%', padding: 4 },
  picture: { width: '100%', height: 190, borderRadius: 10 },
  chosen: { opacity: 0.7 },
  mark: {
    position: 'absolute',
    right: 12,
    bottom: 12,
    width: 24,
    height: 24,
    borderWidth: 2,
    borderRadius: 12,
    borderColor: 'white',
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0px 1px 4px rgba(26,6,36,.4)',
  },
  full: { backgroundColor: 'rgb(127, 0, 133)' },
});

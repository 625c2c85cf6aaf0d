import { StyleSheet, View } from 'react-native';
import type { LoadedState } from '../../shared/ask/useLoaded';
import { PagedList } from '../../shared/lists/PagedList';
import { inRows, wholeList } from '../../shared/lists/wholeList';
import { storyPicture } from '../../shared/media/storyPictures';
import { pushScreen } from '../../shared/open/navigation';
import { disc } from '../../shared/ui/disc';
import { Photo } from '../../shared/ui/Photo';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Bone, Skeleton } from '../../shared/ui/Skeleton';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useTexts } from '../../shared/words/texts';
import type { OwnStory } from './records';
import { StoriesProfileCreate } from './texts';

interface StoryGridProps {
  stories: OwnStory[];
  /** Where they come from. */
  of: Pick<LoadedState<unknown>, 'refreshing' | 'refresh'>;
  chosen: string[];
  onPress: (id: string) => void;
  onCreate: () => void;
}

/** The member's own stories, to choose from. */
export function StoryGrid({ stories, of, chosen, onPress, onCreate }: StoryGridProps) {
  const texts = useTexts(StoriesProfileCreate);
  return (
    <PagedList
      list={wholeList(inRows(stories, 3), of)}
      header={
        stories.length > 0 ? (
          <View style={styles.head}>
            <Text size="screen">{texts.selectElement}</Text>
            <Text color="quiet">{texts.desc}</Text>
          </View>
        ) : null
      }
      empty={{
        icon: 'camera-plus',
        sticker: '✨',
        title: texts.noStories,
        text: texts.noStoriesDesc,
        action: { label: texts.create, onPress: onCreate },
      }}
    >
      {(row) => (
        <View style={styles.row}>
          {row.map((story) => (
            <Cell
              key={story.id}
              story={story}
              isChosen={chosen.includes(story.id)}
              onPress={() => onPress(story.id)}
            />
          ))}
        </View>
      )}
    </PagedList>
  );
}

interface CellProps {
  story: OwnStory;
  isChosen: boolean;
  onPress: () => void;
}

function Cell({ story, isChosen, onPress }: CellProps) {
  const { pick } = useTexts(StoriesProfileCreate);
  return (
    <Touchable
      accessibilityRole="checkbox"
      accessibilityLabel={`${pick}, ${story.date}`}
      aria-checked={isChosen}
      onPress={onPress}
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
}

export function StoryGridSkeleton() {
  return (
    <Skeleton>
      <View style={styles.head}>
        <Bone width="60%" height={22} />
      </View>
      {[0, 1, 2].map((row) => (
        <View key={row} style={styles.row}>
          {[0, 1, 2].map((place) => (
            <View key={place} style={styles.cell}>
              <Bone height={190} radius={10} />
            </View>
          ))}
        </View>
      ))}
    </Skeleton>
  );
}

const styles = StyleSheet.create({
  head: { gap: 4, padding: 16 },
  row: { flexDirection: 'row', paddingHorizontal: 12 },
  cell: { width: '33.33%', padding: 4 },
  picture: { width: '100%', height: 190, borderRadius: 10 },
  chosen: { opacity: 0.7 },
  mark: {
    position: 'absolute',
    right: 12,
    bottom: 12,
    ...disc(24),
    borderWidth: 2,
    borderColor: 'white',
    boxShadow: '0px 1px 4px rgba(26,6,36,.4)',
  },
  full: { backgroundColor: 'rgb(127, 0, 133)' },
});

import { StyleSheet } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { pushScreen } from '../../shared/open/navigation';
import type { HashtagsTrends } from '../../shared/state/records';
import { Tap, Words } from '../../shared/ui/Light';
import { sizes } from '../../shared/ui/Text';
import { legible } from '../../shared/ui/legible';
import { textShadow } from '../../shared/ui/textShadow';

/** What everybody talks about. */
export function TrendingTags({ item }: { item: HashtagsTrends }) {
  return (
    <ScrollView
      key={item.id}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.tags}
    >
      {item.hashtags.map(({ hashtag, rand1, rand2, rand3 }) => (
        <Tap
          key={hashtag}
          style={[styles.tag, { backgroundColor: legible(`rgb(${rand1},${rand2},${rand3})`) }]}
          onPress={() => pushScreen('HashtagsShow', { hashtag })}
        >
          <Words lines={1} style={styles.word}>
            #{hashtag}
          </Words>
        </Tap>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { marginBottom: 12 },
  tags: { gap: 8, paddingHorizontal: 12, paddingVertical: 4 },
  tag: {
    height: 36,
    maxWidth: 300,
    paddingHorizontal: 16,
    borderRadius: 18,
    justifyContent: 'center',
  },
  word: {
    ...sizes.name,
    color: 'white',
    ...textShadow(0, 1, 2, 'rgba(0,0,0,.35)'),
  },
});

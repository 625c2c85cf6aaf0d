import { StyleSheet } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { pushScreen } from '../../shared/open/navigation';
import { useTogether } from '../../shared/state/apart';
import { recentSearches, recentWords } from '../../shared/state/recentSearches';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import { StateView } from '../../shared/ui/StateView';
import { Text } from '../../shared/ui/Text';
import { Touchable, TouchHighlight } from '../../shared/ui/Touchable';
import { useTexts } from '../../shared/words/texts';
import { Section } from './Section';
import * as texts from './texts';

interface RecentsProps {
  onSearch: (text: string) => void;
  onForget: () => void;
}

/** Whom and what the member looked for before. */
export function Recents({ onSearch, onForget }: RecentsProps) {
  const words = useTexts(texts.Search);
  const users = useTogether(recentSearches.useValue());
  const searches = recentWords.useValue();

  return (
    <ScrollView contentContainerStyle={styles.page}>
      {users.length + searches.length > 0 ? (
        <Section title={words.latest} link={words.delete} onLink={onForget} />
      ) : (
        <StateView icon="magnify" sticker="👀" title={words.begin} text={words.beginDesc} />
      )}
      {users.length > 0 && (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.users}
        >
          {users.slice(0, 10).map(({ id, pseudo, profile_img }) => (
            <Touchable key={id} style={styles.user} onPress={() => pushScreen('Profile', { id })}>
              <Face picture={profile_img} size={60} />
              <Text size="story" numberOfLines={1} style={styles.name}>
                @{pseudo}
              </Text>
            </Touchable>
          ))}
        </ScrollView>
      )}
      {searches.map((search) => (
        <TouchHighlight key={search} style={styles.search} onPress={() => onSearch(search)}>
          <Icon name="history" size={22} color="quiet" />
          <Text size="message" numberOfLines={1} style={styles.fill}>
            {search}
          </Text>
        </TouchHighlight>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { paddingBottom: 24 },
  users: { gap: 4, paddingHorizontal: 12, paddingTop: 4, paddingBottom: 12 },
  user: { alignItems: 'center', gap: 6, width: 80 },
  name: { maxWidth: 76 },
  search: { ...inRow(14), height: 48, paddingHorizontal: 16 },
});

import { StyleSheet } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { id, list, record } from '../../shared/net/shapes';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { isDark, useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { useLoaded } from '../../shared/ask/useLoaded';
import { ContentCreate } from './texts';

const Main = record({ hashtags: list(record({ hashtag: id })) });

/** What everybody writes about now; none where that can't be had. */
export function useMainHashtags(): string[] {
  const { data } = useLoaded({
    path: '/app/utils/searchShow.php',
    fields: { showMainContent: 1, newVersion: 1, getOnlyHashtags: 1 },
    shape: Main,
    bare: true,
  });
  return data?.hashtags.map(({ hashtag }) => hashtag) ?? [];
}

interface MainHashtagsProps {
  hashtags: string[];
  subject: string;
  onAdd: (hashtag: string) => void;
}

/** A touch adds one to the text; those that are there already aren't offered. */
export function MainHashtags({ hashtags, subject, onAdd }: MainHashtagsProps) {
  const colors = useColors();
  const texts = useTexts(ContentCreate);

  const written = subject.toLowerCase();
  const offered = hashtags.filter((name) => !written.includes(`#${name.toLowerCase()}`));
  if (offered.length === 0) return null;
  return (
    <ScrollView
      horizontal
      aria-label={texts.mainHashtags}
      keyboardShouldPersistTaps="always"
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.hashtags}
    >
      {offered.map((name) => (
        <Touchable
          key={name}
          hitSlop={{ top: 5, bottom: 5 }}
          onPress={() => onAdd(name)}
          style={[
            styles.hashtag,
            { borderColor: colors.borderColor },
            isDark(colors) && { backgroundColor: colors.borderColor },
          ]}
        >
          <Text color="quiet" style={styles.name}>{`#${name}`}</Text>
        </Touchable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, height: 52 },
  hashtags: { alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  hashtag: {
    height: 35,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 15,
    justifyContent: 'center',
  },
  name: { fontSize: 14 },
});

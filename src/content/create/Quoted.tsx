import { StyleSheet, View } from 'react-native';
import { Main } from '../../shared/words/common';
import { Face } from '../../shared/ui/Face';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import type { Published } from '../options/openOptions';
import { textOf } from '../options/openOptions';
import type { RepostedComment } from './feature';

interface QuotedProps {
  /** What it has to do with the text being written. */
  label?: string;
  item: Published | RepostedComment;
}

/** The content or comment that a member writes about. */
export function Quoted({ label, item }: QuotedProps) {
  const colors = useColors();
  const texts = useTexts(Main);
  const hidden = 'anonymous' in item && item.anonymous;
  const author = hidden ? texts.anonymous : `@${item.pseudo}`;

  return (
    <View
      style={[
        styles.quote,
        { backgroundColor: colors.borderColor, boxShadow: colors.raisedShadow },
      ]}
    >
      <Face picture={hidden ? '' : item.profile_img} size={33} />
      <View style={styles.words}>
        <Text size="username" color="quiet" numberOfLines={1}>
          {label ? `${label} ${author}` : author}
        </Text>
        <Text numberOfLines={4}>{'comment' in item ? item.comment : textOf(item)}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  quote: {
    flexDirection: 'row',
    gap: 10,
    marginHorizontal: 15,
    marginBottom: 16,
    padding: 12,
    borderRadius: 15,
  },
  words: { flex: 1, gap: 2 },
});

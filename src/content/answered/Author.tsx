import { StyleSheet, View } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { inRow } from '../../shared/ui/inRow';
import { Main } from '../../shared/words/common';
import { Face } from '../../shared/ui/Face';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useTexts } from '../../shared/words/texts';
import type { Person } from './useAnswers';

interface AuthorProps {
  /** An anonymous one has no name and no profile to open. undefined: it isn't known which of them it is. */
  author: Person | null | undefined;
  subject: string;
}

/** Whose content it is. */
export function Author({ author, subject }: AuthorProps) {
  const { anonymous } = useTexts(Main);
  return (
    <Touchable
      disabled={!author}
      onPress={() => author && pushScreen('Profile', { id: author.id_user })}
      style={styles.strip}
    >
      {author !== undefined && <Face picture={author?.profile_img ?? ''} size={50} />}
      <View style={styles.words}>
        {author !== undefined && (
          <Text size="name" numberOfLines={1} color="white">
            {author?.pseudo ?? anonymous}
          </Text>
        )}
        <Text numberOfLines={2} color="white">
          {subject}
        </Text>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  strip: { ...inRow(12), padding: 16, paddingTop: 4 },
  words: { flex: 1 },
});

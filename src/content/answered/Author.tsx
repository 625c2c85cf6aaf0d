import { StyleSheet, View } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { inRow } from '../../shared/ui/inRow';
import { Main } from '../../shared/words/common';
import { Face } from '../../shared/ui/Face';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useTexts } from '../../shared/words/texts';
import type { Person } from './useAnswers';

/** Whose content it is. An anonymous author has no name and no profile to open. */
export function Author({ author, subject }: { author: Person; subject: string }) {
  const { anonymous } = useTexts(Main);
  return (
    <Touchable
      disabled={!author.pseudo}
      onPress={() => pushScreen('Profile', { id: author.id_user })}
      style={styles.strip}
    >
      <Face picture={author.profile_img} size={50} />
      <View style={styles.words}>
        <Text size="name" numberOfLines={1} color="white">
          {author.pseudo || anonymous}
        </Text>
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

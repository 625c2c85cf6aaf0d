import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../ui/Scroll';
import { inRow } from '../ui/inRow';
import { Main } from '../words/common';
import { Face } from '../ui/Face';
import { Spinner } from '../ui/Spinner';
import { Text } from '../ui/Text';
import { Touchable, TouchHighlight } from '../ui/Touchable';
import { useColors } from '../ui/theme';
import { useLanguage, useTexts } from '../words/texts';
import { Media } from './texts';
import { counted } from '../words/counts';
import type { Mentionable, Suggesting } from './useSuggestions';

/** Members and hashtags that complete what is being typed; nothing where there are none. */
export function Suggestions({ of: offered }: { of: Suggesting }) {
  const colors = useColors();
  const texts = useTexts(Media);
  const { contentsCounted } = useTexts(Main);
  const language = useLanguage();
  const { members, hashtags, searching } = offered;

  if (searching) {
    return (
      <View style={styles.searching}>
        <Spinner />
      </View>
    );
  }
  if (members.length > 0) {
    return (
      <ScrollView
        horizontal
        aria-label={texts.members}
        keyboardShouldPersistTaps="always"
        showsHorizontalScrollIndicator={false}
        style={styles.members}
      >
        {members.map((member) => (
          <Member key={member.pseudoUser} member={member} onPress={() => offered.mention(member)} />
        ))}
      </ScrollView>
    );
  }
  if (hashtags.length === 0) return null;
  return (
    <ScrollView
      aria-label={texts.hashtags}
      keyboardShouldPersistTaps="always"
      style={styles.hashtags}
    >
      {hashtags.map(({ hashtag, nbContents }) => (
        <TouchHighlight
          key={hashtag}
          onPress={() => offered.tag(hashtag)}
          style={[styles.hashtag, { borderBottomColor: colors.borderColor }]}
        >
          <Text size="option" numberOfLines={1} style={styles.name}>{`#${hashtag}`}</Text>
          {nbContents > 0 && (
            <Text size="username" color="quiet">
              {counted(nbContents, contentsCounted, language)}
            </Text>
          )}
        </TouchHighlight>
      ))}
    </ScrollView>
  );
}

function Member({ member, onPress }: { member: Mentionable; onPress: () => void }) {
  const { pseudoUser, profileImg, isMentionnable } = member;
  return (
    <Touchable onPress={onPress} style={[styles.member, !isMentionnable && styles.closed]}>
      <Face picture={profileImg} size={40} />
      <Text size="date" center numberOfLines={1} style={styles.pseudo}>{`@${pseudoUser}`}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  searching: { height: 72 },
  members: { flexGrow: 0, height: 72 },
  member: { width: 85, alignItems: 'center', justifyContent: 'center', gap: 4 },
  closed: { opacity: 0.4 },
  pseudo: { alignSelf: 'stretch', paddingHorizontal: 4 },
  hashtags: { flexGrow: 0, maxHeight: 158 },
  hashtag: { ...inRow(12), height: 44, paddingHorizontal: 16, borderBottomWidth: 1 },
  name: { flex: 1 },
});

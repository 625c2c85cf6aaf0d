import { StyleSheet, View } from 'react-native';
import { sendRequest } from '../../../app/net/useRequest';
import { reactions } from '../../../app/reactions';
import { useSheet } from '../../../app/sheets/openSheet';
import { Main } from '../../../app/texts';
import { SheetPanel } from '../../../app/ui/SheetPanel';
import { Text } from '../../../app/ui/Text';
import { Touchable } from '../../../app/ui/Touchable';
import { useColors } from '../../../app/ui/theme';
import { useTexts } from '../../../app/ui/texts';
import { CommentRow } from '../CommentRow';
import { react } from '../requests';
import type { CommentsSheets } from '../sheets';

/** Nine ways to react to a comment. */
export default function React({ comment, change }: CommentsSheets['modalCommentLike']) {
  const main = useTexts(Main);
  const colors = useColors();
  const { close } = useSheet();

  return (
    <SheetPanel title={main.react}>
      <CommentRow comment={comment} preview />
      <View style={styles.reactions}>
        {reactions.map((emoji, place) => (
          <Touchable
            key={emoji}
            accessibilityLabel={`${main.react} ${emoji}`}
            style={[styles.reaction, { backgroundColor: colors.tint }]}
            onPress={() => {
              close();
              sendRequest(react(comment, place + 1, change));
            }}
          >
            <Text style={styles.emoji}>{emoji}</Text>
          </Touchable>
        ))}
      </View>
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  reactions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: 12,
    paddingVertical: 16,
  },
  reaction: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
  },
  emoji: { fontSize: 28, lineHeight: 36 },
});

import { StyleSheet, View } from 'react-native';
import { list, record } from '../../../shared/net/shapes';
import { RoundButton } from '../../../shared/ui/RoundButton';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { Text } from '../../../shared/ui/Text';
import { useColors } from '../../../shared/ui/theme';
import { Main } from '../../../shared/words/common';
import { useTexts } from '../../../shared/words/texts';
import { useSheet } from '../../../shared/open/openSheet';
import { Content } from '../../card/Content';
import { HistoryEntry } from '../comment';
import { CommentRow } from '../CommentRow';
import { isReply } from '../requests';
import { Comments } from '../texts';
import type { SheetProps } from '../../../shared/open/names';
import { useLoaded } from '../../../shared/ask/useLoaded';
import { Loaded } from '../../../shared/ask/Loaded';

const History = record({ dataOpinionEditHistory: list(HistoryEntry) });

/** What an opinion, a comment or a reply said before it was edited. */
export default function FormerTexts(props: SheetProps<'modalShowEditedContent'>) {
  const texts = useTexts(Comments);
  const colors = useColors();
  const { close } = useTexts(Main);
  const sheet = useSheet();
  const isOpinion = 'opinion' in props;

  const history = useLoaded({ ...requestFor(props), shape: History });

  return (
    <SheetPanel
      title={isOpinion ? texts.historyPost : texts.historyComment}
      right={<RoundButton icon="close" label={close} onPress={sheet.close} />}
    >
      <View style={styles.preview}>
        {isOpinion ? (
          <Content item={{ ...props.opinion, comments: [] }} noBorder />
        ) : (
          <CommentRow comment={props.comment} preview />
        )}
      </View>
      <Text size="name" weight="bold" style={styles.heading}>
        {texts.history}
      </Text>
      <Loaded of={history}>
        {({ dataOpinionEditHistory }) =>
          dataOpinionEditHistory.map(({ id, oldText, date }) => (
            <View key={id} style={[styles.entry, { backgroundColor: colors.tint }]}>
              <Text>{oldText}</Text>
              <Text size="date" color="quiet">
                {date}
              </Text>
            </View>
          ))
        }
      </Loaded>
    </SheetPanel>
  );
}

function requestFor(props: SheetProps<'modalShowEditedContent'>) {
  if ('opinion' in props) {
    const { id } = props.opinion;
    return { path: '/app/contents/opinions/opinionEditedShow.php', fields: { idOpinion: id } };
  }
  const { id, typeContent } = props.comment;
  return isReply(props.comment)
    ? {
        path: '/app/contents/replies/answersEditedShow.php',
        fields: { idAnswer: id, typeContent },
      }
    : {
        path: '/app/contents/comments/commentEditedShow.php',
        fields: { idComment: id, typeContent },
      };
}

const styles = StyleSheet.create({
  preview: { pointerEvents: 'none' },
  heading: { marginTop: 8, marginBottom: 8, marginHorizontal: 10 },
  entry: { gap: 4, marginHorizontal: 10, marginBottom: 8, padding: 12, borderRadius: 12 },
});

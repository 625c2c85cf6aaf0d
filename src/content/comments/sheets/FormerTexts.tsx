import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Read } from '../../../shared/net/shapes';
import { list, record } from '../../../shared/net/shapes';
import { useRequest } from '../../../shared/ask/useRequest';
import { Main } from '../../../shared/words/common';
import { showToast } from '../../../shared/ui/Toast';
import { useSheet } from '../../../shared/open/openSheet';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { Spinner } from '../../../shared/ui/Spinner';
import { Text } from '../../../shared/ui/Text';
import { useColors } from '../../../shared/ui/theme';
import { useTexts } from '../../../shared/words/texts';
import { Content } from '../../card/Content';
import { HistoryEntry } from '../comment';
import { CommentRow } from '../CommentRow';
import { isReply } from '../requests';
import { Comments } from '../texts';
import type { SheetProps } from '../../../shared/open/names';

const History = record({ dataOpinionEditHistory: list(HistoryEntry) });

/** What an opinion, a comment or a reply said before it was edited. */
export default function FormerTexts(props: SheetProps<'modalShowEditedContent'>) {
  const texts = useTexts(Comments);
  const { unableToShow } = useTexts(Main);
  const colors = useColors();
  const { close } = useSheet();
  const [entries, setEntries] = useState<Read<typeof HistoryEntry>[] | null>(null);
  const isOpinion = 'opinion' in props;

  const [load] = useRequest(() => ({
    ...requestFor(props),
    shape: History,
    onDone: (data) => setEntries(data.dataOpinionEditHistory),
    onRefused: close,
    onFailed() {
      showToast(unableToShow);
      close();
      return true;
    },
  }));
  const start = useEffectEvent(() => void load());
  useEffect(() => start(), []);

  return (
    <SheetPanel title={isOpinion ? texts.historyPost : texts.historyComment}>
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
      {entries ? (
        entries.map(({ id, oldText, date }) => (
          <View key={id} style={[styles.entry, { backgroundColor: colors.tint }]}>
            <Text>{oldText}</Text>
            <Text size="date" color="quiet">
              {date}
            </Text>
          </View>
        ))
      ) : (
        <Spinner />
      )}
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

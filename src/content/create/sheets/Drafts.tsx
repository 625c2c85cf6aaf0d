import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { partName } from '../../../platform/partName';
import { FlatList } from '../../../shared/ui/FlatList';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isVideo } from '../../../shared/media/sentFiles';
import { Media } from '../../../shared/media/texts';
import { useSheet } from '../../../shared/open/openSheet';
import type { Draft } from '../../../shared/state/drafts';
import { useStore } from '../../../shared/state/store';
import { inRow } from '../../../shared/ui/inRow';
import { Main } from '../../../shared/words/common';
import { Header } from '../../../shared/ui/Header';
import { Picture } from '../../../shared/ui/pictures/Picture';
import { RoundButton } from '../../../shared/ui/RoundButton';
import { Text } from '../../../shared/ui/Text';
import { useColors } from '../../../shared/ui/theme';
import { showToast } from '../../../shared/ui/Toast';
import { Touchable } from '../../../shared/ui/Touchable';
import { useTexts } from '../../../shared/words/texts';
import { beingPublished, deleteDraft } from '../drafts';
import { kinds } from '../kinds';
import { ContentCreate } from '../texts';
import type { SheetProps } from '../../../shared/open/names';

/** The drafts, over the whole screen. It closes with the last one. */
export default function Drafts({ onUse }: SheetProps<'modalContentDraws'>) {
  const texts = useTexts(ContentCreate);
  const { sending } = useTexts(Media);
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const { close } = useSheet();
  const drafts = useStore((state) => state.contentsReducer.dataDrawContents);

  function use(draft: Draft) {
    if (beingPublished.has(draft.tempID)) return showToast(sending);
    close();
    onUse(draft);
  }

  function remove(draft: Draft) {
    if (beingPublished.has(draft.tempID)) return showToast(sending);
    if (drafts.length === 1) close();
    deleteDraft(draft);
    showToast(texts.deletedDraw);
  }

  return (
    <View role="dialog" aria-label={partName(texts.draw)} style={[styles.page, { height }]}>
      <Header clear title={texts.draw} tint="white" onBack={close} />
      <FlatList
        data={drafts}
        keyExtractor={({ tempID }) => String(tempID)}
        contentContainerStyle={[styles.list, { paddingBottom: bottom + 24 }]}
        renderItem={({ item }) => (
          <DraftCard draft={item} onUse={() => use(item)} onDelete={() => remove(item)} />
        )}
      />
    </View>
  );
}

interface DraftCardProps {
  draft: Draft;
  onUse: () => void;
  onDelete: () => void;
}

function DraftCard({ draft, onUse, onDelete }: DraftCardProps) {
  const colors = useColors();
  const texts = useTexts(ContentCreate);
  const main = useTexts(Main);
  const { name, picture } = kinds[draft.typeContent];
  const { subject, answer1, answer2, visibility, media, voice, gif, photos } = draft;
  const words = subject.trim() || [answer1, answer2].filter(Boolean).join(' / ');
  const details = [
    (visibility === 'anonymous' || visibility === 'private') && main[visibility],
    media && (isVideo(media) ? texts.video : texts.photo),
    photos.some(Boolean) && texts.photos,
    voice && texts.voice,
    gif && 'GIF',
  ].filter(Boolean);

  return (
    <View
      style={[
        styles.card,
        { backgroundColor: colors.backgroundColor, boxShadow: colors.dialogShadow },
      ]}
    >
      <Touchable onPress={onUse} style={styles.words}>
        <View style={styles.kind}>
          {picture && <Picture name={picture} size={25} />}
          <Text size="option">{main[name]}</Text>
        </View>
        {words !== '' && <Text numberOfLines={5}>{words}</Text>}
        {details.length > 0 && (
          <Text size="username" color="quiet">
            {details.join(' · ')}
          </Text>
        )}
      </Touchable>
      <RoundButton
        icon="close"
        label={texts.deleteDraw}
        size={20}
        onPress={onDelete}
        style={styles.delete}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // Not every phone blurs what lies below: its title would stand in that of the page.
  page: { backgroundColor: 'rgba(26,6,36,.9)' },
  list: { gap: 12, paddingTop: 8 },
  card: { width: '95%', alignSelf: 'center', borderRadius: 15 },
  words: { gap: 8, padding: 16 },
  kind: inRow(8),
  delete: { position: 'absolute', top: 6, right: 4 },
});

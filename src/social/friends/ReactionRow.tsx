import { StyleSheet } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { getMediaURL } from '../../shared/net/medias';
import type { Read } from '../../shared/net/shapes';
import { byKind, flag, id, kind, number, record, text, textOrNull } from '../../shared/net/shapes';
import { inRow } from '../../shared/ui/inRow';
import { Main } from '../../shared/words/common';
import { Face } from '../../shared/ui/Face';
import { Box, Ground, Words } from '../../shared/ui/Light';
import { Photo } from '../../shared/ui/Photo';
import { fonts, sizes } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';

const row = { index: id, id, dateFR: text };

/** A content with what the member's best friend answered. */
export const Reaction = byKind('typeContent', {
  poll: record({ ...row, typeContent: kind('poll'), questions: text, answered: text }),
  poll_photos: record({
    ...row,
    typeContent: kind('poll_photos'),
    question: text,
    photo1: text,
    photo2: text,
    photo3: textOrNull,
    photo4: textOrNull,
    /** The one chosen, 1 to 4. */
    id_photo: number,
  }),
  likeornot: record({ ...row, typeContent: kind('likeornot'), subject: text, liked: flag }),
});
export type Reaction = Read<typeof Reaction>;

const kinds = {
  poll: { name: 'poll', color: 'rgb(255, 189, 57)' },
  poll_photos: { name: 'pollPhotos', color: 'rgb(113, 69, 36)' },
  likeornot: { name: 'post', color: 'rgb(0, 171, 60)' },
} as const;

/** `picture`: the friend's. */
export function ReactionRow({ reaction, picture }: { reaction: Reaction; picture: string }) {
  const main = useTexts(Main);
  const colors = useColors();
  const { id, typeContent, dateFR } = reaction;
  const { name, color } = kinds[typeContent];

  return (
    <Ground
      onPress={() => pushScreen('windowContent', { id, type: typeContent })}
      style={[styles.row, { borderBottomColor: colors.borderColor }]}
    >
      <Box style={styles.head}>
        <Box style={[styles.dot, { backgroundColor: color }]} />
        <Words style={[styles.kind, { color: colors.quiet }]}>{main[name]}</Words>
        <Words style={[styles.date, { color: colors.quiet }]}>{dateFR}</Words>
      </Box>
      <Words style={[styles.text, { color: colors.secondTextColor }]}>{textOf(reaction)}</Words>
      {reaction.typeContent === 'poll_photos' ? (
        <Photos duel={reaction} picture={picture} />
      ) : (
        <Box style={styles.answer}>
          <Face picture={picture} size={25} />
          <Words style={[styles.answered, { color: colors.secondTextColor }]}>
            {reaction.typeContent === 'poll' ? reaction.answered : reaction.liked ? '👍' : '👎'}
          </Words>
        </Box>
      )}
    </Ground>
  );
}

function textOf(reaction: Reaction): string {
  if (reaction.typeContent === 'poll') return reaction.questions;
  return reaction.typeContent === 'poll_photos' ? reaction.question : reaction.subject;
}

interface PhotosProps {
  duel: Extract<Reaction, { typeContent: 'poll_photos' }>;
  picture: string;
}

function Photos({ duel, picture }: PhotosProps) {
  const photos = [duel.photo1, duel.photo2, duel.photo3, duel.photo4];
  return (
    <Box style={styles.photos}>
      {photos.map((photo, place) => {
        if (!photo) return null;
        const isChosen = place + 1 === duel.id_photo;
        return (
          <Box key={photo} style={styles.place}>
            <Photo
              source={getMediaURL('contents/polls_photos/poll_photos_media/', photo)}
              style={[styles.photo, !isChosen && styles.other]}
            />
            {isChosen && <Face picture={picture} size={25} style={styles.chooser} />}
          </Box>
        );
      })}
    </Box>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 14, paddingHorizontal: 16, borderBottomWidth: 1 },
  head: inRow(6),
  dot: { width: 8, height: 8, borderRadius: 4 },
  kind: { ...sizes.username, ...fonts.semi, flex: 1 },
  date: sizes.date,
  text: { ...sizes.option, marginTop: 4 },
  answer: { ...inRow(8), marginTop: 8 },
  answered: { ...sizes.card, flex: 1 },
  photos: { flexDirection: 'row', gap: 6, height: 150, marginTop: 8 },
  place: { flex: 1 },
  photo: { width: '100%', height: 150, borderRadius: 10 },
  other: { opacity: 0.5 },
  chooser: { position: 'absolute', right: 6, bottom: 6 },
});

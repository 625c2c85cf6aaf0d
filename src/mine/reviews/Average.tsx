/*
 * Draws the card above a member's reviews: picture, name, average and number of reviews, with a
 * bar of ten segments below. Colour and face come from the average through the same bands as a
 * single mark, so the card and the marks in the list agree. Without reviews the average and the
 * bar are left out and the count alone remains.
 */
import { StyleSheet, View } from 'react-native';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Orbs } from '../../shared/ui/Orbs';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { useNarrow } from '../../shared/ui/useNarrow';
import { counted, decimal } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { colorOf, faceOf, markGround } from './Mark';
import type { Reviewed } from './records';
import * as texts from './texts';

/** How a member is rated on the whole. */
export function Average({ member }: { member: Reviewed }) {
  const { notes } = useTexts(texts.ProfileReview);
  const language = useLanguage();
  const { pseudo, profile_img, nbReview, avgReview } = member;
  const color = colorOf(avgReview);
  // On a narrow screen the face gives way, so that the number keeps its room beside the count.
  const hasRoom = !useNarrow();

  // A segment shows its share of the average, held between 0 and 1. At 7.4 the places 0 to 6 are
  // full, place 7 gets 0.4 and so 40%, and the last two stay at 0%. The bar is hidden from screen
  // readers, as the average is already there as text.
  return (
    <View style={styles.card}>
      <Orbs />
      <View style={styles.row}>
        <View style={styles.face}>
          <Face picture={profile_img} size={68} />
        </View>
        <View style={styles.words}>
          <Text numberOfLines={1} color="white">{`@${pseudo}`}</Text>
          {nbReview > 0 && (
            <View style={styles.average}>
              {hasRoom && <Icon name={faceOf(avgReview)} size={32} color={color as 'white'} />}
              <Text size="screen" color={color} style={styles.number}>
                {`${decimal(avgReview, language)} / 10`}
              </Text>
            </View>
          )}
        </View>
        <Text size="username" weight="medium" style={styles.count}>
          {counted(nbReview, notes, language)}
        </Text>
      </View>
      {nbReview > 0 && (
        <View aria-hidden style={styles.segments}>
          {Array.from({ length: 10 }, (_, place) => (
            <View key={place} style={styles.segment}>
              <View
                style={[
                  styles.filled,
                  {
                    width: `${Math.min(1, Math.max(0, avgReview - place)) * 100}%`,
                    backgroundColor: color,
                  },
                ]}
              />
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * A segment clips its filling, which has square corners of its own, to the rounded shape.
 */
const styles = StyleSheet.create({
  card: {
    gap: 14,
    marginHorizontal: 10,
    padding: 16,
    borderRadius: 15,
    backgroundColor: markGround,
    overflow: 'hidden',
  },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 14 },
  face: { padding: 2, borderRadius: 36, backgroundColor: 'white' },
  words: { flex: 1, alignSelf: 'center' },
  average: inRow(8),
  number: { fontSize: 30, lineHeight: 36 },
  count: { color: 'rgba(255,255,255,.85)' },
  segments: { flexDirection: 'row', gap: 3 },
  segment: {
    flex: 1,
    height: 8,
    borderRadius: 4,
    backgroundColor: 'rgba(255,255,255,.18)',
    overflow: 'hidden',
  },
  filled: { height: 8 },
});

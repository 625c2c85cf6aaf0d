/*
 * Draws people as a grid of touchable picture cards. Somebody hidden gets a blurred picture with
 * an eye over it and no name, and the accessibility label uses the wording for hidden people in
 * place of the name. The grid decides nothing about who is hidden or seen: it reads the flags on
 * each person and hands the touched one back to its caller.
 */
import { StyleSheet, View } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { getMediaURL } from '../../shared/net/medias';
import { disc } from '../../shared/ui/disc';
import { Drawn } from '../../shared/ui/Drawn';
import { Photo } from '../../shared/ui/Photo';
import { Text } from '../../shared/ui/Text';
import { textShadow } from '../../shared/ui/textShadow';
import { Touchable } from '../../shared/ui/Touchable';
import { Veiled } from '../../shared/ui/Veiled';
import { Waiting } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import type { Liker } from './records';
import { pink } from './records';
import * as texts from './texts';

interface CardsProps {
  people: readonly Liker[];
  /**
   * Holds for the whole grid: it stamps each card with the match word and adds that word to each
   * label.
   */
  areMatches: boolean;
  /**
   * Gets the entry as it was drawn, hidden or not; what a touch then does is up to the caller.
   */
  onPress: (person: Liker) => void;
}

/** Likes or matches, two in a row. */
export function Cards({ people, areMatches, onPress }: CardsProps) {
  // A label has up to three parts, and filter(Boolean) drops those that do not apply. An unseen
  // like under an open name reads as the name and the unseen word, joined by a comma.
  const { hidden } = useTexts(texts.RazareroHome);
  const { match } = useTexts(texts.LoveGame);
  const { unseen } = useTexts(Waiting);
  return (
    <View style={styles.grid}>
      {people.map((person) => (
        <Touchable
          key={person.id}
          accessibilityLabel={[
            person.hidden ? hidden : person.nom || person.pseudo,
            areMatches && match,
            !person.seen && unseen,
          ]
            .filter(Boolean)
            .join(', ')}
          onPress={() => onPress(person)}
          style={styles.card}
        >
          {person.hidden ? (
            <Veiled source={sourceOf(person)} blur={25} style={StyleSheet.absoluteFill} />
          ) : (
            <Photo source={sourceOf(person)} style={StyleSheet.absoluteFill} />
          )}
          <Gradient colors={['rgba(20,0,30,0)', 'rgba(20,0,30,.75)']} style={styles.shade} />
          {person.hidden && (
            <View style={styles.veil}>
              <Drawn icon="eye-off" size={24} color="white" />
            </View>
          )}
          {areMatches && (
            <Text size="name" style={styles.stamp}>
              {match}
            </Text>
          )}
          {!person.seen && <View style={styles.dot} />}
          {!person.hidden && (
            <Text size="heading" numberOfLines={1} style={styles.name}>
              {person.nom || person.pseudo}
            </Text>
          )}
        </Touchable>
      ))}
    </View>
  );
}

/**
 * The veiled and the plain card both take their picture from here and differ only in how it is
 * drawn.
 */
const sourceOf = ({ profile_img }: Liker) => getMediaURL('users/avatars/', profile_img);

/**
 * A basis of 45% leaves room for the gap between two cards, and the cap of 50% keeps a last card
 * that stands alone from stretching over the row. The veil's top of 78 centres its disc in the
 * card's height: 78 + 44 + 78 = 200.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, padding: 10 },
  card: {
    flexBasis: '45%',
    flexGrow: 1,
    maxWidth: '50%',
    height: 200,
    borderRadius: 15,
    overflow: 'hidden',
    justifyContent: 'flex-end',
  },
  shade: { position: 'absolute', bottom: 0, left: 0, right: 0, height: 90 },
  veil: {
    position: 'absolute',
    top: 78,
    alignSelf: 'center',
    ...disc(44),
    backgroundColor: 'rgba(0,0,0,.5)',
  },
  stamp: {
    position: 'absolute',
    top: 36,
    left: 4,
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderWidth: 3,
    borderColor: pink,
    borderRadius: 8,
    color: 'rgb(214, 0, 93)',
    backgroundColor: 'white',
    transform: [{ rotate: '-30deg' }],
  },
  dot: {
    position: 'absolute',
    top: 10,
    left: 10,
    width: 16,
    height: 16,
    borderRadius: 8,
    borderWidth: 3,
    borderColor: 'white',
    backgroundColor: pink,
  },
  name: { padding: 12, color: 'white', ...textShadow(1, 1, 2, 'rgba(0,0,0,.8)') },
});

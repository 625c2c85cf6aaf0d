/*
 * Draws one suggested person as a picture with name, age and a dot for presence, and opens the
 * conversation when touched. What is visible is also put together as a single spoken label, from
 * the same values and conditions.
 */
import { StyleSheet } from 'react-native';
import { getMediaURL } from '../../../shared/net/medias';
import { useStore } from '../../../shared/state/store';
import { hidesPresence } from '../../../shared/ui/Avatar';
import { Box, Tap, Words } from '../../../shared/ui/Light';
import { Photo } from '../../../shared/ui/Photo';
import { fonts, sizes } from '../../../shared/ui/Text';
import { useColors } from '../../../shared/ui/theme';
import { Main } from '../../../shared/words/common';
import { useTexts } from '../../../shared/words/texts';
import { openConversation } from '../open';
import type { Person } from './Discover';

/**
 * Shared with the skeleton in Discover, which must be as high as the cards it stands for.
 */
export const cardHeight = 230;

/** Their picture; a touch begins to write. */
export function PersonCard({ person }: { person: Person }) {
  const { id, pseudo, nom, profile_img, age, userStatusShow, userStatus } = person;
  const { backgroundContent: borderColor } = useColors();
  const hides = useStore((state) => hidesPresence(state, id));
  const { online } = useTexts(Main);
  // The dot needs all three: the person shows their status, the service's French status text says
  // they are online, and the store doesn't hide their presence.
  const isThere = userStatusShow && userStatus === 'En ligne' && !hides;
  // "marie" becomes "Marie"; without a name the pseudo is shown as it is written.
  const name = nom ? nom.charAt(0).toUpperCase() + nom.slice(1) : pseudo;

  // Parts that don't apply are false and get filtered out: Marie, 24 and not online, reads "Marie,
  // 24". An age of 0 counts as unknown and is left out here and on the band.
  const label = [name, age > 0 && age, isThere && online].filter(Boolean).join(', ');

  return (
    <Tap label={label} onPress={() => openConversation(person)} style={styles.card}>
      <Photo source={getMediaURL('users/avatars/', profile_img)} style={styles.picture} />
      {isThere && <Box style={[styles.dot, { borderColor }]} />}
      <Box style={styles.band}>
        <Words lines={1} style={styles.name}>
          {name}
        </Words>
        {age > 0 && <Words style={styles.age}>{`, ${age}`}</Words>}
      </Box>
    </Tap>
  );
}

/**
 * Only the name may shrink, so a long one is cut while the age stays whole. The dot's border
 * colour follows the theme and is therefore given where it is drawn.
 */
const styles = StyleSheet.create({
  card: { flex: 1, height: cardHeight, borderRadius: 7, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  dot: {
    position: 'absolute',
    top: 10,
    right: 10,
    width: 13,
    height: 13,
    borderRadius: 7,
    borderWidth: 2,
    backgroundColor: 'rgb(39, 181, 58)',
  },
  band: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    flexDirection: 'row',
    alignItems: 'baseline',
    paddingVertical: 8,
    paddingHorizontal: 10,
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
  name: { ...sizes.heading, ...fonts.semi, flexShrink: 1, color: 'white' },
  age: { ...sizes.card, flexShrink: 0, color: 'white' },
});

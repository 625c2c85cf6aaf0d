/*
 * Lays what is known of one person over their picture: name, age, city and hobbies at the top, the
 * bio and the caller's buttons at the foot. It loads nothing and keeps no state, so a caller that
 * learns more simply renders it again with a fuller `person`. Its one action of its own is to open
 * the report screen for that person.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { getMediaURL } from '../../shared/net/medias';
import { pushScreen } from '../../shared/open/navigation';
import { inRow } from '../../shared/ui/inRow';
import { Photo } from '../../shared/ui/Photo';
import { Drawn } from '../../shared/ui/Drawn';
import { Text } from '../../shared/ui/Text';
import { textShadow } from '../../shared/ui/textShadow';
import { Touchable } from '../../shared/ui/Touchable';
import { Main } from '../../shared/words/common';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { hobbyIn } from './hobbies';
import type { Person } from './records';
import { pink } from './records';
import { LoveGame } from './texts';

/** Somebody one may meet, over their whole picture; below stands what can be done. */
export function PersonCard({ person, children }: { person: Person; children: ReactNode }) {
  const texts = useTexts(LoveGame);
  const { report } = useTexts(Main);
  const language = useLanguage();
  const { id, pseudo, age, city, bio, hobbiesFinished } = person;
  // Serves as the heading, as the picture's label and in the title of the report, so the three
  // agree on the fallback to `pseudo`.
  const name = person.nom || pseudo;
  // The picture and the two shades come first, so the text is painted over them. Age is left out
  // only when it is null, city and bio only when they are the empty text. In the report
  // `idContent` and `idUser` are the same id, because the content reported is the profile itself.
  // Hobbies are keyed by `hobbie`, so a person's list must not hold one twice; those with
  // `isMatch` get a heart and a pink ground.
  return (
    <View style={styles.card}>
      <Photo
        source={getMediaURL('users/avatars/', person.profile_img)}
        label={name}
        style={StyleSheet.absoluteFill}
      />
      <Gradient colors={['rgba(20,0,30,.75)', 'rgba(20,0,30,0)']} style={styles.topShade} />
      <Gradient colors={['rgba(20,0,30,0)', 'rgba(20,0,30,.85)']} style={styles.footShade} />
      <View style={styles.about}>
        <View style={styles.head}>
          <Text numberOfLines={1} style={[styles.name, styles.white]}>
            {name}
          </Text>
          <Touchable
            style={styles.report}
            onPress={() =>
              pushScreen('ContentReport', {
                title: `${texts.profileOf} ${name}`,
                typeContent: 'profile',
                idContent: id,
                idUser: id,
                pseudoUser: pseudo,
                hideProfileNote: 1,
              })
            }
          >
            <Text size="username" weight="semi" style={styles.white}>
              {report}
            </Text>
          </Touchable>
        </View>
        {age !== null && (
          <Text size="heading" style={styles.white}>
            🎂 {age} {texts.yearsOld}
          </Text>
        )}
        {city !== '' && (
          <Text size="heading" style={styles.white}>
            📍 {city}
          </Text>
        )}
        <View style={styles.hobbies}>
          {hobbiesFinished.map(({ hobbie, isMatch }) => (
            <View key={hobbie} style={[styles.hobby, isMatch && styles.shared]}>
              {isMatch && <Drawn icon="heart" size={14} color="white" />}
              <Text size="username" weight="bold" style={styles.white}>
                {hobbyIn(language, hobbie)}
              </Text>
            </View>
          ))}
        </View>
      </View>
      <View style={styles.foot}>
        {bio !== '' && (
          <Text center numberOfLines={4} style={styles.white}>
            {bio}
          </Text>
        )}
        <View style={styles.actions}>{children}</View>
      </View>
    </View>
  );
}

/**
 * `space-between` holds the description at the top and the foot at the bottom, whatever the height
 * of the card, and the hidden overflow clips the picture to the rounded corners. The shades are
 * darkest at the outer edges, where the white text stands, and fade out towards the middle.
 * `report` keeps a touch area of at least 44 by 44 around its small text.
 */
const styles = StyleSheet.create({
  card: { flex: 1, justifyContent: 'space-between', borderRadius: 15, overflow: 'hidden' },
  topShade: { position: 'absolute', top: 0, left: 0, right: 0, height: 260 },
  footShade: { position: 'absolute', bottom: 0, left: 0, right: 0, height: 300 },
  about: { padding: 15, paddingTop: 10 },
  head: inRow(8),
  name: { flex: 1, fontSize: 35, lineHeight: 44, fontFamily: 'SignikaNegative-Bold' },
  white: { color: 'white', ...textShadow(1, 1, 2, 'rgba(0,0,0,.8)') },
  report: { minWidth: 44, minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
  hobbies: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 10 },
  hobby: {
    ...inRow(6),
    minHeight: 32,
    paddingHorizontal: 14,
    borderWidth: 2,
    borderColor: 'white',
    borderRadius: 16,
  },
  shared: { borderColor: pink, backgroundColor: pink },
  foot: { gap: 20, paddingHorizontal: 20, paddingBottom: 30 },
  actions: { flexDirection: 'row', justifyContent: 'center', gap: 40 },
});

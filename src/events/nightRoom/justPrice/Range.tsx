/*
 * Places numbers from 1 to 1000 on a track by percentages of its width, so nothing has to be
 * measured. It keeps no state: both ends of the lit part and the face follow from the game passed
 * in, on one scale.
 */
import { StyleSheet, View } from 'react-native';
import { Gradient } from '../../../platform/Gradient';
import { Text } from '../../../shared/ui/Text';
import { NightFace, priceColors } from '../Night';
import type { Game } from './game';
import { playerOf } from './game';

/**
 * The 999 steps from 1 to 1000 spread over 100 %: 1 gives 0 %, 500 about 49.95 %, 1000 gives 100
 * %.
 */
const share = (number: number) => `${(number - 1) / 9.99}%` as const;

/** What is left to search is lit; the last guess is the player's face on it. */
export function Range({ game }: { game: Game }) {
  const { low, high, last } = game;
  // Null before the first guess, and then no face is drawn.
  const by = last && playerOf(game, last.by);
  return (
    <View aria-hidden>
      <View style={styles.track}>
        <Gradient
          colors={priceColors}
          angle={90}
          style={[styles.lit, { left: share(low), right: `${100 - (high - 1) / 9.99}%` }]}
        />
        {by && (
          <NightFace
            picture={by.profileImg}
            hidden={by.isAnonymous}
            size={24}
            style={[styles.face, { left: share(last.number) }]}
          />
        )}
      </View>
      <View style={styles.ends}>
        <Text size="date" color="quiet">
          1
        </Text>
        <Text size="date" color="quiet">
          1000
        </Text>
      </View>
    </View>
  );
}

/**
 * The face counts as 30 wide, 24 and a border of 3 on both sides: -15 centres it on its number,
 * and (12 - 30) / 2 = -9 on the track.
 */
const styles = StyleSheet.create({
  track: { height: 12, marginVertical: 9, borderRadius: 6, backgroundColor: 'rgb(45,45,50)' },
  lit: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    minWidth: 4,
    borderRadius: 6,
    boxShadow: '0px 0px 20px rgba(255,110,50,.5)',
  },
  face: { position: 'absolute', top: -9, marginLeft: -15, borderWidth: 3, borderColor: 'black' },
  ends: { flexDirection: 'row', justifyContent: 'space-between' },
});

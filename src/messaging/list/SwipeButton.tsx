/*
 * Draws a floating button in the lower right corner that opens the UserFriendsAdd screen. During
 * the Halloween season, as the store tells it, a pulsing picture sits above the button.
 */
import { StyleSheet, View } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { useStore } from '../../shared/state/store';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { brandGradient } from '../../shared/ui/theme';
import { Gradient } from '../../platform/Gradient';

/** Leads to people who are met one by one. */
export function SwipeButton() {
  // Selecting the single flag keeps other changes of the store from drawing the button again.
  const isHalloween = useStore((state) => state.mainReducer.isHalloween);
  return (
    <View style={styles.place}>
      {isHalloween && (
        <Motion motion="pulse" style={styles.season}>
          <Picture name="halloween" size={64} />
        </Motion>
      )}
      <Squeeze onPress={() => pushScreen('UserFriendsAdd')} style={styles.button}>
        <Gradient colors={brandGradient} angle={135} style={styles.ground}>
          <Icon name="cards" size={22} color="white" />
          <Text size="button" color="white">
            Swipe
          </Text>
        </Gradient>
      </Squeeze>
    </View>
  );
}

/**
 * The picture starts 54 from the bottom, 6 above the button's 48, and takes no touches, so it
 * can't block what lies beneath. Button and gradient share a radius of 24 so that the shadow
 * follows the visible shape.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', right: 20, bottom: 25 },
  season: { position: 'absolute', bottom: 54, alignSelf: 'center', pointerEvents: 'none' },
  button: { borderRadius: 24, boxShadow: '0px 8px 20px rgba(140,0,110,.35)' },
  ground: { ...inRow(8), height: 48, paddingHorizontal: 20, borderRadius: 24 },
});

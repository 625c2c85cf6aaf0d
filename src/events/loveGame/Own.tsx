/*
 * Shows the member's own picture and name, the way to their settings, and the button that takes
 * them out of the game. Name and picture are read from the store, so they follow changes made
 * there. Leaving the game is a request, and the screen is left only once that request is done.
 */
import { StyleSheet, View } from 'react-native';
import { useRequest } from '../../shared/ask/useRequest';
import { pushScreen } from '../../shared/open/navigation';
import { useLeave } from '../../shared/open/useLeaveGuard';
import { useStore } from '../../shared/state/store';
import { Button } from '../../shared/ui/Button';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { Touchable } from '../../shared/ui/Touchable';
import { isDark, useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { act, pink, pinkInk } from './records';
import * as texts from './texts';

/** The member as they take part, and among whom. */
export function Own() {
  const words = useTexts(texts.RazareroHome);
  const { amongAdults } = useTexts(texts.LoveGame);
  const leave = useLeave();
  const colors = useColors();
  // When `nom` is empty, `pseudo` is shown in its place.
  const { nom, pseudo, profile_img: picture } = useStore((state) => state.profileUpdate.userInfos);
  // Shared by the picture and the outlined button, so that both lead to the same screen.
  const edit = () => pushScreen('RazareroSettings');
  // `quitting` keeps the button busy while the request runs. The promise of `quit` is dropped with
  // void, since what follows is handled in onDone.
  const [quit, quitting] = useRequest(() => ({
    path: act,
    fields: { action: 'unregisterUser' },
    unread: true,
    // Both steps wait for the answer, so a request that does not succeed leaves the member on this
    // screen without the toast.
    onDone() {
      showToast(words.unregistered);
      leave();
    },
  }));
  // The cast to 'white' only satisfies the type of the icon's `color`; at run time the theme's own
  // colour is passed on.
  return (
    <>
      <View style={styles.own}>
        <Touchable accessibilityLabel={words.editInfos} onPress={edit}>
          <Face picture={picture} size={70} ring={[pink, pink]} />
        </Touchable>
        <View style={styles.actions}>
          <Squeeze onPress={edit} style={styles.edit}>
            <Text size="button" style={{ color: pinkInk(colors) }}>
              {words.editInfos}
            </Text>
          </Squeeze>
          <Button
            kind="quiet"
            small
            label={words.unregister}
            busy={quitting}
            onPress={() => void quit()}
          />
        </View>
      </View>
      <View style={styles.row}>
        <Text size="dialog" numberOfLines={1} style={styles.name}>
          {nom || pseudo}
        </Text>
        <View style={[styles.pill, isDark(colors) && styles.dark]}>
          <Icon name="shield-check" size={16} color={colors.online as 'white'} />
          <Text size="username" weight="semi" color="online">
            {amongAdults}
          </Text>
        </View>
      </View>
    </>
  );
}

/**
 * Only the name may shrink, so a long one is cut to its single line while the pill keeps its
 * width. `dark` follows `pill` in the style array and replaces nothing but its background. The
 * radius of 22 is half the edit button's least height of 44, which rounds its ends fully.
 */
const styles = StyleSheet.create({
  own: { ...inRow(18), padding: 16, paddingBottom: 4 },
  actions: { flex: 1 },
  edit: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 22,
    borderColor: pink,
  },
  row: { ...inRow(10), paddingHorizontal: 16, paddingBottom: 8 },
  name: { flexShrink: 1 },
  pill: {
    ...inRow(5),
    paddingVertical: 4,
    paddingLeft: 7,
    paddingRight: 10,
    borderRadius: 14,
    backgroundColor: 'rgba(24,128,44,.1)',
  },
  dark: { backgroundColor: 'rgba(96,214,130,.14)' },
});

import { StyleSheet, View } from 'react-native';
import { useRequest } from '../../../shared/ask/useRequest';
import { session } from '../../../shared/net/session';
import type { SheetProps } from '../../../shared/open/names';
import { useSheet } from '../../../shared/open/openSheet';
import { changeOwnRecord } from '../../../shared/state/ownRecord';
import { useStore } from '../../../shared/state/store';
import { Button } from '../../../shared/ui/Button';
import { Icon } from '../../../shared/ui/pictures/Icon';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { Spinner } from '../../../shared/ui/Spinner';
import { Text } from '../../../shared/ui/Text';
import { showToast } from '../../../shared/ui/Toast';
import { Touchable } from '../../../shared/ui/Touchable';
import { useTexts } from '../../../shared/words/texts';
import { BadgesAdherant } from '../texts';
import { settingOf } from '../useGradeStatus';

/** The colour of the member's profile. */
export default function ProfileColors({ isBadgeVisible }: SheetProps<'modalProfileColors'>) {
  const texts = useTexts(BadgesAdherant);
  const { busy } = useSheet();
  const chosen = useStore((state) => state.profileUpdate.userInfos.profile_color);
  const [choose] = useRequest((color: number) => ({
    ...settingOf({ setProfileColor: color }),
    sheet: 'closesWhenDone',
    toast: 'long',
    onDone() {
      changeOwnRecord({ profile_color: color });
      showToast(texts.profileColorChanged);
    },
  }));

  return (
    <SheetPanel
      title={texts.profileColor}
      text={texts.profileColorDesc}
      right={
        busy ? (
          <Spinner size={24} />
        ) : (
          chosen > 0 && (
            <Button
              small
              danger
              kind="quiet"
              label={texts.deleteColor}
              onPress={() => void choose(0)}
            />
          )
        )
      }
    >
      <View role="radiogroup" aria-label={texts.profileColor} style={styles.colors}>
        {session.colorsProfile.map(({ id, value }) => {
          const isChosen = Number(id) === chosen;
          return (
            <Touchable
              key={id}
              role="radio"
              aria-checked={isChosen}
              accessibilityLabel={`${texts.color} ${id}`}
              disabled={busy || !isBadgeVisible}
              onPress={() => void choose(Number(id))}
              style={[styles.color, { backgroundColor: value }, !isBadgeVisible && styles.closed]}
            >
              {isChosen && <Icon name="check-circle" size={24} color="white" />}
            </Touchable>
          );
        })}
      </View>
      {!isBadgeVisible && (
        <Text size="username" color="gold" center style={styles.warning}>
          {texts.enableBadge}
        </Text>
      )}
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  colors: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 10 },
  color: {
    width: 60,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
  },
  closed: { opacity: 0.4 },
  warning: { paddingTop: 12 },
});

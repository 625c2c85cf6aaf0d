/*
 * Draws the strip above the menu and leads from it to the choice of theme, to the warnings and to
 * the notifications. What it shows comes from shared state: the count of warnings is kept in
 * `warnings`, which this bar fills from the news and ReportInfo empties, and the bell follows the
 * store's count of notifications. A touch on the theme opens the sheet `modalTheme`, whose answer
 * comes back through `onChoose` to `setTheme`, which stores the choice and then applies it.
 */
import { StyleSheet, View } from 'react-native';
import { applyTheme } from '../../shared/ui/applyTheme';
import { useNavigation } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { number } from '../../shared/net/shapes';
import type { ThemeName } from '../../shared/state/main';
import { getState, useStore } from '../../shared/state/store';
import { newsOf, useToldNews } from '../../shared/state/told';
import { inRow } from '../../shared/ui/inRow';
import { NotiTabBarIcon, useNotiLabel } from '../../shared/ui/TabBadges';
import { Main } from '../../shared/words/common';
import { Motion } from '../../shared/ui/Motion';
import { Icon } from '../../shared/ui/pictures/Icon';
import type { IconName } from '../../shared/ui/pictures/glyphs';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { Touchable } from '../../shared/ui/Touchable';
import { useTexts } from '../../shared/words/texts';
import { vibrateOnAndroid } from '../../platform/haptics';
import { writeTexts } from '../../platform/storage';
import { warnings } from '../reports/warnings';
import { UserMenu } from '../texts';

/**
 * The part of the news that is read here; TopBar passes it on to `warnings`.
 */
const Warned = newsOf({ deviceAverts: number });

/** The colours of the app, warnings received, and what is new. */
export function TopBar() {
  const texts = useTexts(UserMenu);
  const notifications = useNotiLabel(texts.notifications);
  const { theme } = useTexts(Main);
  const navigation = useNavigation();
  const received = warnings.useValue();
  // A count of 0 or none at all changes nothing here, so news that is silent about warnings can't
  // wipe out those already counted. Taking the count away is left to ReportInfo.
  useToldNews(Warned, ({ deviceAverts }) => {
    if (deviceAverts) warnings.set(deviceAverts);
  });
  // The selector gives a boolean and not the count: from 2 to 3 notifications the answer stays
  // true, and only the step from or to 0 changes the bell.
  const hasNews = useStore((state) => state.badgeCount.notificationsCount > 0);

  // Reads the store at the moment of the touch, as the answer matters only then; nothing needs
  // redrawing when a room is entered or left.
  function chooseTheme() {
    // A room is drawn in the colours that it was entered with.
    if (getState().tovreLiveReducer.currentLiveData) showToast(texts.inLive);
    else openSheet('modalTheme', { onChoose: (choice) => void setTheme(choice) });
  }

  return (
    <View style={styles.bar}>
      <Pill icon="palette-outline" label={theme} onPress={chooseTheme} />
      {received > 0 && (
        <Pill
          icon="alert-outline"
          label={`${received}/3`}
          accessibilityLabel={`${received}/3 ${texts.warnings}`}
          onPress={() => navigation.navigate('ReportInfo')}
        />
      )}
      <RoundButton
        icon={
          hasNews ? (
            <Motion motion="ring">
              <Icon name="bell" size={24} color="white" />
            </Motion>
          ) : (
            'bell-outline'
          )
        }
        color="white"
        ground="shade"
        label={notifications}
        style={styles.bell}
        onPress={() => navigation.navigate('Notifications')}
      >
        <NotiTabBarIcon style={styles.count} />
      </RoundButton>
    </View>
  );
}

async function setTheme(choice: ThemeName | 'auto'): Promise<void> {
  vibrateOnAndroid(10);
  // The choice is written before it is applied: if writing fails, the next line isn't reached and
  // the colours stay as they are. 'auto' is stored as that word, not as the theme it leads to.
  await writeTexts({ theme: choice });
  applyTheme(choice);
}

interface PillProps {
  icon: IconName;
  label: string;
  /**
   * For a label that says too little when read aloud, such as "2/3".
   */
  accessibilityLabel?: string;
  onPress: () => void;
}

/**
 * `rest` carries `onPress` and, where given, `accessibilityLabel` on to the Touchable.
 */
function Pill({ icon, label, ...rest }: PillProps) {
  return (
    <Touchable {...rest} hitSlop={5} style={styles.pill}>
      <Icon name={icon} size={18} color="white" />
      <Text size="counter" weight="semi" color="white">
        {label}
      </Text>
    </Touchable>
  );
}

/**
 * The pill's radius of 17 is half its height of 34, which makes its ends round. The bell's
 * automatic margin takes up the free width and so pushes it to the far end, with or without the
 * pill of warnings.
 */
const styles = StyleSheet.create({
  bar: { ...inRow(8), height: 50, paddingHorizontal: 16 },
  pill: {
    ...inRow(6),
    height: 34,
    paddingHorizontal: 12,
    borderRadius: 17,
    backgroundColor: 'rgba(0,0,0,.3)',
  },
  bell: { marginLeft: 'auto' },
  count: { position: 'absolute', top: 2, right: 0 },
});

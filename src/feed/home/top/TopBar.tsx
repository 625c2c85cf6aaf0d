import { StyleSheet, View } from 'react-native';
import { pushScreen } from '../../../shared/open/navigation';
import { useTogether } from '../../../shared/state/apart';
import { useStore } from '../../../shared/state/store';
import { NotiTabBarIcon, useNotiLabel } from '../../../shared/ui/TabBadges';
import { Badge } from '../../../shared/ui/Badge';
import { Motion } from '../../../shared/ui/Motion';
import { Icon } from '../../../shared/ui/pictures/Icon';
import { Picture } from '../../../shared/ui/pictures/Picture';
import { RoundButton } from '../../../shared/ui/RoundButton';
import { Text } from '../../../shared/ui/Text';
import { useColors } from '../../../shared/ui/theme';
import { useTexts } from '../../../shared/words/texts';
import { Home } from '../texts';
import { ContentLanguage, useOffersLanguage } from './ContentLanguage';
import { topBarHeight } from './measures';
import { RunningEvent, useRunningEvent } from './RunningEvent';

export interface TopBarProps {
  /** How many contents others have published since the recents in view were loaded. */
  newContents: number;
  onShowNew: () => void;
  onLanguageChange: () => void;
}

export function TopBar({ newContents, onShowNew, onLanguageChange }: TopBarProps) {
  const texts = useTexts(Home);
  const { secondTextColor, thirdTextColor } = useColors();
  const waiting = useStore((state) => state.homeReducers.dataTovreGameSearchUsers);
  const players = useTogether(waiting).length;
  const event = useRunningEvent();
  const hasLanguage = useOffersLanguage();

  return (
    <View style={styles.bar}>
      <Logo />
      <Text
        size="screen"
        role="heading"
        numberOfLines={1}
        maxFontSizeMultiplier={1.1}
        style={styles.title}
      >
        {texts.home}
      </Text>
      {hasLanguage && <ContentLanguage onChange={onLanguageChange} />}
      {newContents > 0 && (
        <Motion motion="drop">
          <RoundButton
            icon="arrow-up-circle"
            size={26}
            color={secondTextColor}
            label={`${texts.newContents} ${newContents}`}
            onPress={onShowNew}
          >
            <Badge count={newContents} style={styles.count} />
          </RoundButton>
        </Motion>
      )}
      {players > 0 && (
        <Motion motion="rise">
          <RoundButton
            icon="controller-classic-outline"
            size={26}
            color={secondTextColor}
            label={`${texts.playersSearching} ${players}`}
            onPress={() => pushScreen('TovreGameLobby')}
          >
            <Badge count={players} style={styles.count} />
          </RoundButton>
        </Motion>
      )}
      {event && <RunningEvent event={event} />}
      {(newContents > 0 || players > 0 || event) && (
        <View style={[styles.line, { backgroundColor: thirdTextColor }]} />
      )}
      <Bell />
    </View>
  );
}

function Logo() {
  const season = useStore(({ mainReducer: { isChristmas, isHalloween } }) =>
    isChristmas ? 'christmas/sapin' : isHalloween ? 'halloween' : 'logo',
  );
  return (
    <Motion motion="grow">
      <Picture name={season} size={32} />
    </Motion>
  );
}

function Bell() {
  const notifications = useNotiLabel(useTexts(Home).notifications);
  const { secondTextColor } = useColors();
  const waiting = useStore(
    (state) =>
      state.badgeCount.notificationsCount > 0 || state.notifications.questionsReceivedNB > 0,
  );
  return (
    <RoundButton
      icon={
        waiting ? (
          <Motion motion="ring">
            <Icon name="bell" size={26} color="mainColor" />
          </Motion>
        ) : (
          'bell-outline'
        )
      }
      size={26}
      color={secondTextColor}
      label={notifications}
      onPress={() => pushScreen('Notifications')}
    >
      <NotiTabBarIcon style={styles.unread} />
    </RoundButton>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', height: topBarHeight, paddingHorizontal: 14 },
  title: { flex: 1, marginLeft: 9, letterSpacing: -0.2 },
  count: { position: 'absolute', right: 2, top: 5 },
  unread: { position: 'absolute', right: 3, bottom: 5 },
  line: { width: 1, height: 22, marginHorizontal: 4, opacity: 0.5 },
});

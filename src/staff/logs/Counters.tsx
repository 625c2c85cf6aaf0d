/*
 * Draws the staff's figures as a grid of tiles, out of the statistics and the live rooms in the
 * store. A table gives each tile its figure, its colours and the screen it opens. Tiles with a
 * ground of their own disappear at zero, while the plain ones stay. Count draws the figure itself
 * and turns it green for a moment when a lively one changes.
 */
import { StackActions } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PlainScreen } from '../../shared/open/names';
import { useNavigation } from '../../shared/open/navigation';
import type { StaffStats } from '../../shared/state/admin';
import { useStore } from '../../shared/state/store';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';

interface Tile {
  label: string;
  /**
   * A key of the statistics, not a figure, so a misspelt one fails to compile. registeredAFDatas
   * is excluded and can't be given to a tile.
   */
  count: Exclude<keyof StaffStats, 'registeredAFDatas'>;
  screen: PlainScreen;
  /** Of what waits; without anything that waits it isn't there. */
  ground?: string;
  /** On a bright ground. */
  ink?: string;
  /** It lights up when it changes. */
  isLively?: boolean;
}

const dark = 'rgb(40,20,0)';
/**
 * The order here is the order on the screen. The label is the React key and has to be unique; the
 * screen needn't be, as two tiles lead to UserLastConnect.
 */
const tiles: readonly Tile[] = [
  { label: 'Inscrits ajd', count: 'registeredToday', screen: 'UserLastRegister', isLively: true },
  { label: 'En ligne', count: 'nbConnected', screen: 'UserLastConnect' },
  { label: 'Connectés ajd', count: 'nbConnectedToday', screen: 'UserLastConnect', isLively: true },
  {
    label: 'Shadowban',
    count: 'usersShadowBan',
    screen: 'UserShadowBan',
    ground: 'rgb(82,41,39)',
  },
  { label: 'Signalements', count: 'reports', screen: 'Reports', ground: 'orange', ink: dark },
  { label: 'Achats ajd', count: 'winDay', screen: 'Economy', ground: 'rgb(147,50,191)' },
  {
    label: 'Validation Profil',
    count: 'userAskIdentityProfile',
    screen: 'UserProfileVerification',
    ground: 'green',
  },
  {
    label: 'Verifications IDD',
    count: 'userAskIdentity',
    screen: 'UserIdentityVerification',
    ground: 'rgb(228,192,129)',
    ink: dark,
  },
  {
    label: 'Contenus suspects',
    count: 'contentsSuspicious',
    screen: 'ContentsSuspicious',
    ground: 'rgb(65,51,28)',
  },
  {
    label: 'Demande de déban',
    count: 'userAskUnban',
    screen: 'UserBanContestAdmin',
    ground: 'rgb(214,0,0)',
  },
];

/** How much there is of everything; each leads to where it is treated, in place of the wall. */
export function Counters({ isWide }: { isWide: boolean }) {
  const navigation = useNavigation();
  const stats = useStore((state) => state.adminReducer.stats);
  // Lives come from another part of the store than the statistics, so their tile is drawn apart,
  // after the others, and has no screen to open.
  const lives = useStore((state) => state.tovreLiveReducer.tovreLiveRooms.length);
  // At a basis of 30% three tiles fit in a row, as a fourth would bring it to 120%. In a wide
  // window the basis is 0 and growth alone sets the width.
  const size = isWide ? styles.narrow : styles.third;
  return (
    <View style={styles.tiles}>
      {tiles
        .filter(({ count, ground }) => !ground || stats[count] !== 0)
        .map(({ label, count, screen, ground = 'rgb(44,47,55)', ink = 'white', isLively }) => (
          <Squeeze
            key={label}
            onPress={() => navigation.dispatch(StackActions.replace(screen))}
            style={[styles.tile, size, { backgroundColor: ground }]}
          >
            <Count label={label} count={stats[count]} ink={ink} isLively={isLively} />
          </Squeeze>
        ))}
      {lives > 0 && (
        <View style={[styles.tile, size, styles.lives]}>
          <Count label="Lives" count={lives} ink="white" />
        </View>
      )}
    </View>
  );
}

/**
 * Here count is the figure, whereas in Tile it is the key under which the figure is found.
 */
interface CountProps extends Pick<Tile, 'label' | 'isLively'> {
  count: number;
  ink: string;
}

function Count({ label, count, ink, isLively }: CountProps) {
  // The last figure that has stood for a second. It starts out equal to count, so nothing lights
  // up when a tile first appears.
  const [known, setKnown] = useState(count);
  useEffect(() => {
    // The timer hands count to setKnown. Going from 12 to 13 leaves known at 12 and the figure
    // green; a second later known is 13 and the ink returns. Another change within that second
    // clears the timer and starts a new one.
    const wait = setTimeout(setKnown, 1000, count);
    return () => clearTimeout(wait);
  }, [count]);
  // Only a difference is looked at, so a fall lights up just as a rise does.
  const isNew = isLively && known !== count;
  return (
    <>
      <Text center maxFontSizeMultiplier={1} color={ink}>
        {label}
      </Text>
      <Text size="dialog" center style={{ color: isNew ? 'rgb(74,204,100)' : ink }}>
        {count.toLocaleString('fr-FR')}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 6,
    padding: 8,
    backgroundColor: 'rgb(30,33,41)',
  },
  tile: {
    flexGrow: 1,
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 4,
    borderRadius: 10,
  },
  third: { flexBasis: '30%' },
  narrow: { flexBasis: 0 },
  lives: { backgroundColor: 'rgb(5,125,0)' },
});

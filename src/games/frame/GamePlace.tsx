import type { ReactNode } from 'react';
import { useEffect } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Gradient } from '../../platform/Gradient';
import { colourSystemBars } from '../../platform/systemBars';
import { useQuiet } from '../../shared/media/useQuiet';
import { getState } from '../../shared/state/store';
import { applyTheme } from '../../shared/ui/applyTheme';
import { OnColor } from '../../shared/ui/OnColor';

/** How a game looks, in every theme. */
export interface GameLook {
  /** Its ground from top to bottom. */
  ground: readonly [string, string, ...string[]];
  /** Of its main buttons, and of the words on them. */
  strong: string;
  ink: string;
  /** Under words where the ground is bright. */
  pill?: string;
}

interface GamePlaceProps {
  look: GameLook;
  children: ReactNode;
}

/** The whole screen belongs to the game: its ground lies under the phone's bars too, and no ad comes. */
export function GamePlace({ look: { ground, pill }, children }: GamePlaceProps) {
  const { top, bottom } = useSafeAreaInsets();
  const foot = ground.at(-1)!;
  useQuiet();
  useEffect(() => {
    colourSystemBars(foot, 'light');
    return () => applyTheme(getState().mainReducer.themeStyled);
  }, [foot]);

  return (
    <Gradient
      colors={ground}
      angle={180}
      style={[styles.place, { paddingTop: top, paddingBottom: Math.max(bottom, 16) }]}
    >
      <StatusBar barStyle="light-content" />
      <View aria-hidden style={styles.orbs}>
        {pill && <View style={[styles.orb, styles.shade, { backgroundColor: pill }]} />}
        <View style={[styles.orb, styles.first]} />
        <View style={[styles.orb, styles.second]} />
      </View>
      <OnColor>{children}</OnColor>
    </Gradient>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1 },
  orbs: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' } as object,
  orb: { position: 'absolute', borderRadius: 500, backgroundColor: 'rgba(255,255,255,.05)' },
  first: { width: 420, height: 420, left: -190, top: -150 },
  second: { width: 360, height: 360, right: -160, bottom: -90 },
  shade: { width: 1000, height: 1000, alignSelf: 'center', top: -896, opacity: 0.7 },
});

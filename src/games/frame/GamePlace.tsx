import type { ReactNode } from 'react';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Gradient } from '../../platform/Gradient';
import { useMuteWithPhone } from '../../shared/media/useMuteWithPhone';
import { useQuiet } from '../../shared/media/useQuiet';
import { OnColor } from '../../shared/ui/OnColor';
import { Orbs } from '../../shared/ui/Orbs';
import { fetchSounds } from '../../shared/ui/sounds';
import { useBars } from '../../shared/ui/useBars';

/** How a game looks, in every theme. */
export interface GameLook {
  /** Its ground from top to bottom. */
  ground: readonly [string, string, ...string[]];
  /** Of its main buttons, and of the words on them. */
  strong: string;
  ink: string;
  /** Under words where the ground is bright. */
  pill?: string;
  /** Of its rules, where the ground is too bright to read on. */
  rulesGround?: readonly [string, string];
}

interface GamePlaceProps {
  look: GameLook;
  children: ReactNode;
}

/** The whole screen belongs to the game: its ground lies under the phone's bars too, and no ad comes. */
export function GamePlace({ look: { ground, pill }, children }: GamePlaceProps) {
  const { top, bottom } = useSafeAreaInsets();
  useQuiet();
  useBars(ground.at(-1)!);
  useMuteWithPhone();
  useEffect(() => void fetchSounds(), []);

  return (
    <Gradient
      colors={ground}
      angle={180}
      style={[styles.place, { paddingTop: top, paddingBottom: Math.max(bottom, 16) }]}
    >
      {pill && <View aria-hidden style={[styles.shade, { backgroundColor: pill }]} />}
      <Orbs on="game" />
      <OnColor>{children}</OnColor>
    </Gradient>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, overflow: 'hidden' },
  // Behind the header, where the ground is bright.
  shade: {
    position: 'absolute',
    top: -896,
    alignSelf: 'center',
    width: 1000,
    height: 1000,
    borderRadius: 500,
    opacity: 0.7,
  },
});

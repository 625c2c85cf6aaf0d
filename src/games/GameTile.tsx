import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Gradient } from '../platform/Gradient';
import { Orbs } from '../shared/ui/Orbs';
import { Picture } from '../shared/ui/pictures/Picture';
import { Squeeze } from '../shared/ui/Squeeze';
import { largestText, Text } from '../shared/ui/Text';
import { useLanguage } from '../shared/words/texts';
import type { GameKey } from '../shared/ui/games';
import { gameName, games } from '../shared/ui/games';

interface TileProps {
  label: string;
  colors: readonly [string, string, ...string[]];
  band: string;
  onPress: () => void;
  /** What stands over its name. */
  children: ReactNode;
}

/** A coloured way to a game. */
export function Tile({ label, colors, band, onPress, children }: TileProps) {
  // Two stand side by side.
  const { width, fontScale } = useWindowDimensions();
  const isLong = label.length * 15 * fontScale > width;
  return (
    <Squeeze accessibilityLabel={label} onPress={onPress} style={styles.tile}>
      <Gradient
        colors={colors}
        angle={colors.length > 3 ? 180 : 135}
        style={StyleSheet.absoluteFill}
      />
      <Orbs />
      <View style={styles.picture}>{children}</View>
      <View style={[styles.band, { backgroundColor: band }]}>
        <Text
          size={isLong ? 'username' : undefined}
          weight="semi"
          numberOfLines={1}
          maxFontSizeMultiplier={isLong ? 1 : largestText}
          style={styles.label}
        >
          {label}
        </Text>
      </View>
    </Squeeze>
  );
}

/** The tile of a game of the catalogue. */
export function GameTile({ game, onPress }: { game: GameKey; onPress: () => void }) {
  const { tile, band, logo } = games[game];
  return (
    <Tile label={gameName(game, useLanguage())} colors={tile} band={band} onPress={onPress}>
      <Picture name={logo} size={56} />
    </Tile>
  );
}

const styles = StyleSheet.create({
  tile: { flex: 1, height: 100, borderRadius: 15, overflow: 'hidden' },
  picture: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  band: { height: 27, justifyContent: 'center', paddingHorizontal: 8 },
  label: { color: 'white', lineHeight: 18, textAlign: 'center' },
});

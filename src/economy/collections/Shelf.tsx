import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { disc } from '../../shared/ui/disc';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useTexts } from '../../shared/words/texts';
import { Collection } from './texts';

interface Piece {
  key: string;
  name: string;
  drawing: ReactNode;
  isOwned: boolean;
  isWorn: boolean;
  onPress: () => void;
}

export interface ShelfProps {
  title: string;
  pieces: readonly Piece[];
  /** Seven find room side by side. */
  isNarrow?: boolean;
}

/** A row of a collection: what is the member's, and what could be. */
export function Shelf({ title, pieces, isNarrow }: ShelfProps) {
  const texts = useTexts(Collection);
  const owned = pieces.filter(({ isOwned }) => isOwned).length;
  return (
    <View>
      <View style={styles.head}>
        <Text size="heading" role="heading">
          {title}
        </Text>
        <Text size="counter" color="quiet">{`${owned} ${texts.of} ${pieces.length}`}</Text>
      </View>
      <View style={[styles.pieces, isNarrow && styles.narrow]}>
        {pieces.map(({ key, name, drawing, isOwned, isWorn, onPress }) => (
          <Touchable
            key={key}
            accessibilityLabel={[name, isWorn ? texts.worn : isOwned ? '' : texts.locked]
              .filter(Boolean)
              .join(', ')}
            onPress={onPress}
            style={[styles.piece, isNarrow && styles.slim]}
          >
            {isWorn && <View style={styles.ring} />}
            <View style={!isOwned && styles.faint}>{drawing}</View>
            {isWorn ? (
              <View style={[styles.corner, styles.worn]}>
                <Icon name="check-bold" size={12} color="white" />
              </View>
            ) : (
              !isOwned && (
                <View style={[styles.corner, styles.locked]}>
                  <Icon name="lock" size={12} color="rgb(104,98,112)" />
                </View>
              )
            )}
          </Touchable>
        ))}
      </View>
    </View>
  );
}

const accent = 'rgb(149, 28, 131)';

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 16,
    marginBottom: 9,
    paddingHorizontal: 16,
  },
  pieces: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: 12,
    columnGap: 11,
    paddingHorizontal: 16,
  },
  narrow: { columnGap: 8 },
  slim: { width: 44 },
  piece: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
  ring: {
    position: 'absolute',
    left: -4,
    top: -4,
    width: 58,
    height: 58,
    borderWidth: 3,
    borderRadius: 29,
    borderColor: accent,
  },
  faint: { opacity: 0.5 },
  corner: { position: 'absolute', ...disc(20) },
  worn: { right: -5, bottom: -5, borderWidth: 2, borderColor: 'white', backgroundColor: accent },
  locked: {
    right: -3,
    bottom: -3,
    backgroundColor: 'white',
    boxShadow: '0px 1px 4px rgba(64,0,93,.2)',
  },
});

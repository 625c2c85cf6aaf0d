import { StyleSheet, View } from 'react-native';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { Glyph } from '../../shared/ui/pictures/Glyph';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { counted } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { deep } from '../colors';
import * as texts from './texts';

export interface SeatProps {
  player: { pseudo: string; profileImg: string };
  /** How many cards they hold. */
  count: number;
  /** Around their picture. */
  color: string;
  /** Under their name. */
  pill: string;
  size: number;
  isTurn: boolean;
  /** They have finished. */
  isOut?: boolean;
  /** Their connection is gone. */
  isAway?: boolean;
  /** Whose cards lie in front of them needs no name. */
  isOwn?: boolean;
  emoji?: string;
  /** What they have just done. */
  note?: string;
}

/** A player at the table: their picture, how many cards they hold, whether it is their turn. */
export function Seat({ player, count, color, pill, size, isTurn, ...more }: SeatProps) {
  const { isOut, isAway, isOwn, emoji, note } = more;
  const { cards, turn, away } = useTexts(texts.CardTable);
  const language = useLanguage();
  const { pseudo, profileImg } = player;
  const hasOne = count === 1;
  const ink = deep(color);
  const said = [pseudo, counted(count, cards, language), isTurn && turn, isAway && away];
  return (
    <View
      accessible
      role="group"
      aria-label={said.filter(Boolean).join(', ')}
      style={[styles.seat, isOut && styles.out]}
    >
      <View style={[styles.disc, { backgroundColor: color, borderRadius: size }]}>
        {isTurn && (
          <Motion
            motion="breathe"
            style={[styles.ring, { borderRadius: size, borderColor: 'white' }]}
          />
        )}
        <Face picture={profileImg} size={size} />
        <Motion
          key={count}
          motion="grow"
          style={[
            styles.count,
            { borderColor: hasOne ? 'white' : ink, backgroundColor: hasOne ? ink : 'white' },
          ]}
        >
          <Text allowFontScaling={false} weight="bold" style={{ color: hasOne ? 'white' : ink }}>
            {count}
          </Text>
        </Motion>
      </View>
      {!isOwn && (
        <View style={[styles.name, { backgroundColor: pill }]}>
          <Text size="counter" weight="semi" numberOfLines={1} style={styles.pseudo}>
            {pseudo}
          </Text>
          {isAway && <Icon name="wifi-off" size={15} color="white" />}
        </View>
      )}
      {note && (
        <Motion motion="rise" style={[styles.note, { backgroundColor: color }]}>
          <Text size="counter" weight="bold">
            {note}
          </Text>
        </Motion>
      )}
      {!!emoji && (
        <Motion motion="rise" style={styles.bubble}>
          <Glyph emoji text={emoji} size={28} label={emoji} />
        </Motion>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  seat: { alignItems: 'center', gap: 6, maxWidth: 116 },
  out: { opacity: 0.4 },
  disc: { padding: 4 },
  ring: { ...StyleSheet.absoluteFill, margin: -7, borderWidth: 3 } as object,
  count: {
    position: 'absolute',
    right: -6,
    bottom: -3,
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 24,
    height: 30,
    paddingHorizontal: 3,
    borderRadius: 7,
    borderWidth: 2,
  },
  name: {
    ...inRow(4),
    maxWidth: '100%',
    paddingVertical: 3,
    paddingHorizontal: 10,
    borderRadius: 12,
  },
  pseudo: { flexShrink: 1 },
  note: {
    position: 'absolute',
    top: 6,
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: 12,
  },
  bubble: {
    position: 'absolute',
    top: -14,
    left: -10,
    alignItems: 'center',
    justifyContent: 'center',
    width: 42,
    height: 42,
    borderRadius: 16,
    borderBottomRightRadius: 0,
    backgroundColor: 'white',
  },
});

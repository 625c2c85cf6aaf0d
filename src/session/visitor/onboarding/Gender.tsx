/*
 * Offers two tiles and sends the value of the one touched, without a button to confirm. The choice
 * is kept apart from the sending: chosen marks the tile, and busy locks both while the answer is
 * on its way.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../shared/ui/pictures/Icon';
import { Text } from '../../../shared/ui/Text';
import { Touchable } from '../../../shared/ui/Touchable';
import { useTexts } from '../../../shared/words/texts';
import { UserNew } from '../texts';
import { Page } from './Page';
import { useAnswer } from './useAnswer';

export function Gender({ onNext }: { onNext: () => void }) {
  const words = useTexts(UserNew);
  const [send, busy] = useAnswer('sex', onNext);
  const [chosen, setChosen] = useState('');
  // The constant type keeps the icon names literal, so that they aren't widened to any string
  // before they reach Icon.
  const genders = [
    { value: 'H', label: words.man, icon: 'gender-male' },
    { value: 'F', label: words.woman, icon: 'gender-female' },
  ] as const;
  return (
    <Page title={words.gender} text={words.genderDesc} busy={busy} onSkip={onNext}>
      <View style={styles.tiles}>
        {genders.map(({ value, label, icon }) => (
          <Touchable
            key={value}
            aria-pressed={chosen === value}
            style={[
              styles.tile,
              chosen === value && styles.chosen,
              busy && chosen !== value && styles.left,
            ]}
            disabled={busy}
            onPress={() => {
              // Marked before sending, so that the touch shows at once and the other tile can be
              // told apart while busy. If the sending ends without leading on, both tiles are back
              // and the mark stays.
              setChosen(value);
              void send(value);
            }}
          >
            <Icon name={icon} size={48} color="white" />
            <Text size="message" weight="bold" color="white">
              {label}
            </Text>
          </Touchable>
        ))}
      </View>
    </Page>
  );
}

/**
 * The tile not chosen turns transparent rather than being removed: it keeps its 132 points of
 * width, and the chosen one doesn't jump to the middle.
 */
const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', justifyContent: 'center', gap: 16 },
  tile: {
    width: 132,
    height: 132,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    backgroundColor: 'rgba(255,255,255,.14)',
  },
  chosen: { backgroundColor: 'rgba(255,255,255,.3)' },
  left: { opacity: 0 },
});

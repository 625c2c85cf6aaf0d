import { StyleSheet, View } from 'react-native';
import { Announced } from '../../shared/ui/Announced';
import { Motion } from '../../shared/ui/Motion';
import { Text } from '../../shared/ui/Text';
import { counted } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import type { Room } from '../room/game';
import { Players } from '../room/Opening';
import type { Bac } from './table';
import * as texts from './texts';

/** A new round begins: everybody learns its letter. */
export function Opening({ room }: { room: Room<Bac> }) {
  const { round } = useTexts(texts.Baccalaureat);
  const { currentRound, partySettings } = room.table;
  return (
    <View style={styles.page}>
      <Announced role="status" style={styles.begins}>
        <Text size="title">{`${round} ${currentRound}/${partySettings.rounds}`}</Text>
        <Motion motion="grow">
          <LetterCard letter={partySettings.letter} size={170} />
        </Motion>
      </Announced>
      <Players of={room.playersInfos} />
    </View>
  );
}

export function LetterCard({ letter, size }: { letter: string; size: number }) {
  const words = useTexts(texts.Baccalaureat);
  return (
    <View
      accessible
      role="img"
      aria-label={`${words.letter} ${letter}`}
      style={[styles.card, { width: size, height: size, borderRadius: size / 6 }]}
    >
      <Text weight="semi" style={styles.ink}>
        {words.letter}
      </Text>
      <Text
        allowFontScaling={false}
        weight="bold"
        style={[styles.ink, { fontSize: size / 2, lineHeight: size * 0.58 }]}
      >
        {letter}
      </Text>
    </View>
  );
}

/** Which round it is, and how many still play. */
export function Header({ room: { table, players } }: { room: Room<Bac> }) {
  const words = useTexts(texts.Baccalaureat);
  const language = useLanguage();
  return (
    <View>
      <Text weight="bold" maxFontSizeMultiplier={1.1}>
        {`${words.round} ${table.currentRound} / ${table.partySettings.rounds}`}
      </Text>
      <Text size="username" maxFontSizeMultiplier={1.1}>
        {counted(players.length, words.players, language)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 32 },
  begins: { alignItems: 'center', gap: 32 },
  card: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'white' },
  ink: { color: 'rgb(109, 14, 77)' },
});

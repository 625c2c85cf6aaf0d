import { createContext, use, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { openSheet } from '../../shared/open/openSheet';
import { disc } from '../../shared/ui/disc';
import { Face } from '../../shared/ui/Face';
import { Motion } from '../../shared/ui/Motion';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { Touchable } from '../../shared/ui/Touchable';
import { useTexts } from '../../shared/words/texts';
import type { TableProps } from '../room/game';
import { LetterCard } from './Round';
import type { BacPlay } from './rules';
import { begins, isComplete } from './rules';
import type { Bac } from './table';
import { noAnswers, wordsOver } from './table';
import * as texts from './texts';

/** The place of the player whom a spectator looks at: it stays from round to round. */
export const Watched = createContext<[place: number, watch: (place: number) => void]>([
  0,
  () => {},
]);

/** Five categories, a letter and a minute. Who watches sees one player after the other. */
export function Words({ room, tell }: TableProps<Bac, BacPlay>) {
  const words = useTexts(texts.Baccalaureat);
  const [watched, watch] = use(Watched);
  const { table, me, isSpectator, playersInfos } = room;
  const { partySettings, timer } = table;
  const { letter, partyID } = partySettings;
  const player = isSpectator ? playersInfos[watched] : me;
  const answers = table.answers[player?.idUser ?? ''] ?? noAnswers;
  const canStop = isComplete(answers);
  useEffect(() => () => wordsOver.send(), []);

  function write(category: number, title: string, input: string) {
    openSheet('modalWordsCategoryBac', {
      place: `${partyID} ${letter} ${category}`,
      title,
      placeholder: words.enterWord,
      input,
      onDone(word) {
        if (word && !begins(word, letter)) showToast(`${words.needStart} "${letter}"`);
        else tell({ type: 'write', category, word });
      },
    });
  }

  return (
    <View style={styles.page}>
      <View style={styles.side}>
        {player && (
          <View style={styles.player}>
            <Face picture={player.profileImg} size={70} />
            <Text size="name" numberOfLines={1}>
              {player.pseudo}
            </Text>
          </View>
        )}
        <LetterCard letter={letter} size={104} />
        <Text
          role="timer"
          aria-label={`${words.time} : ${timer}`}
          style={[styles.time, timer < 20 && styles.soon, timer <= 10 && styles.now]}
        >
          {`00 : ${String(timer).padStart(2, '0')}`}
        </Text>
        {!isSpectator && (
          <View style={styles.stopPlace}>
            {canStop && <Motion motion="pulse" style={styles.wave} />}
            <Squeeze
              onPress={() =>
                canStop ? tell({ type: 'pressStop' }) : showToast(words.needComplete)
              }
              style={styles.stop}
            >
              <Text size="screen">STOP</Text>
            </Squeeze>
          </View>
        )}
      </View>
      <ScrollView style={styles.list} contentContainerStyle={styles.cards}>
        {answers.map(({ word }, place) => {
          const title = (partySettings.words[place] ?? '').toUpperCase();
          return (
            <Touchable
              key={place}
              disabled={isSpectator}
              onPress={() => write(place + 1, title, word)}
              style={styles.card}
            >
              <Text size="name" style={styles.title}>
                {title}
              </Text>
              <Text size="message" style={styles.word}>
                {word || '...'}
              </Text>
            </Touchable>
          );
        })}
        {isSpectator && (
          <View style={styles.others}>
            <RoundButton
              once={false}
              icon="chevron-left"
              label={words.previousShown}
              color="white"
              disabled={watched === 0}
              onPress={() => watch(watched - 1)}
            />
            <RoundButton
              once={false}
              icon="chevron-right"
              label={words.nextShown}
              color="white"
              disabled={watched === playersInfos.length - 1}
              onPress={() => watch(watched + 1)}
            />
          </View>
        )}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, flexDirection: 'row', gap: 12, paddingHorizontal: 12, paddingTop: 12 },
  side: { width: 116, alignItems: 'center', gap: 18 },
  player: { alignItems: 'center', gap: 6, maxWidth: 116 },
  time: { fontSize: 24, lineHeight: 30, fontFamily: 'SignikaNegative-Bold' },
  soon: { color: 'orange' },
  now: { color: 'rgb(255,140,140)' },
  stopPlace: { alignItems: 'center', justifyContent: 'center', width: 116, height: 116 },
  wave: { ...disc(116), position: 'absolute', backgroundColor: 'rgba(255,255,255,.5)' },
  stop: { ...disc(92), borderWidth: 4, borderColor: 'white', backgroundColor: 'rgb(214,28,60)' },
  list: { flex: 1 },
  cards: { flexGrow: 1, gap: 12, paddingBottom: 12 },
  card: {
    flexGrow: 1,
    justifyContent: 'center',
    gap: 4,
    minHeight: 84,
    maxHeight: 120,
    paddingHorizontal: 16,
    borderRadius: 20,
    backgroundColor: 'white',
  },
  title: { color: 'rgb(39, 7, 35)' },
  word: { color: 'rgb(104,84,100)' },
  others: { flexDirection: 'row', justifyContent: 'space-between' },
});

import { StyleSheet, View } from 'react-native';
import { Loaded } from '../../shared/ask/Loaded';
import { useLoaded } from '../../shared/ask/useLoaded';
import { useSteps } from '../../shared/basics/useSteps';
import { LongList } from '../../shared/lists/LongList';
import { isMe } from '../../shared/net/session';
import { id, list, number, record, text } from '../../shared/net/shapes';
import { pushScreen } from '../../shared/open/navigation';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Spinner } from '../../shared/ui/Spinner';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { Cheers } from '../play/Round';
import * as texts from './texts';
import { ordinal } from './texts';
import type { Weekly } from './weekly';
import { path } from './weekly';

const Ranks = record({
  dataRanks: list(record({ id, place: number, profile_img: text, pseudo: text })),
});

/** The last places are only known a moment after the end. */
const settled = [2000];

/** How it ended, for the member and for everybody. */
export function WeeklyEnd({ quiz }: { quiz: Weekly }) {
  const words = useTexts(texts.DezarODader);
  const language = useLanguage();
  const isSettled = useSteps(settled) > 0;
  const ranks = useLoaded({
    path,
    fields: { type: 'getRanks' },
    shape: Ranks,
    of: isSettled ? 'ranks' : null,
  });
  // Who was taken out without a line hasn't been told, or has counted it themselves.
  const place = ranks.data?.dataRanks.find((player) => isMe(player.id))?.place ?? quiz.place;
  const prize = [words.winned, words.win1, words.win2][(place ?? 0) - 1] ?? words.noWin;
  return (
    <>
      <LongList
        rows={ranks.data?.dataRanks ?? []}
        keyOf={(player) => player.id}
        kindOf={() => 'player'}
        draw={(player) => (
          <Touchable
            role="button"
            onPress={() => pushScreen('Profile', { id: player.id })}
            style={[styles.row, isMe(player.id) && styles.mine]}
          >
            <Text size="heading" style={styles.place}>
              #{player.place}
            </Text>
            <Face picture={player.profile_img} size={40} />
            <Text size="row" numberOfLines={1} style={styles.name}>
              {player.pseudo}
            </Text>
            <Text aria-hidden style={styles.medal}>
              {['🥇', '🥈', '🥉'][player.place - 1]}
            </Text>
          </Touchable>
        )}
        header={
          <View style={styles.head}>
            <Text size="screen" role="heading" center>
              {words.finishedWVQ}
            </Text>
            {place !== null && (
              <>
                <Text size="dialog" center>
                  {words.yourPlace} {ordinal(place, language)}
                </Text>
                {!quiz.home?.isBeta && (
                  <Text size="message" center>
                    {prize}
                  </Text>
                )}
              </>
            )}
            <Text size="heading" role="heading">
              {words.ranking}
            </Text>
          </View>
        }
        nothing={
          <Loaded of={ranks} skeleton={<Spinner size={44} />}>
            {() => null}
          </Loaded>
        }
        footer={<View style={styles.foot} />}
        onEnd={() => {}}
        threshold={1}
      />
      {place !== null && place <= 3 && <Cheers />}
    </>
  );
}

const styles = StyleSheet.create({
  head: { gap: 12, paddingTop: 4, paddingBottom: 12, paddingHorizontal: 16 },
  foot: { height: 34 },
  row: {
    ...inRow(12),
    minHeight: 60,
    marginHorizontal: 16,
    marginBottom: 8,
    paddingHorizontal: 14,
    borderRadius: 15,
    backgroundColor: 'rgba(255,255,255,.12)',
  },
  mine: { backgroundColor: 'rgba(255,255,255,.26)' },
  place: { minWidth: 32 },
  name: { flex: 1 },
  medal: { fontSize: 26, lineHeight: 34 },
});

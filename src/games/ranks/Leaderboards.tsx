import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FlatList } from '../../shared/ui/FlatList';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Gradient } from '../../platform/Gradient';
import { Loaded } from '../../shared/ask/Loaded';
import { useLoaded } from '../../shared/ask/useLoaded';
import { useNewDay } from '../../shared/basics/useNewDay';
import type { Form } from '../../shared/net/requests';
import type { Read } from '../../shared/net/shapes';
import { id, list, number, record, text } from '../../shared/net/shapes';
import { headerHeight } from '../../shared/ui/headerHeight';
import { OnColor } from '../../shared/ui/OnColor';
import { Pager } from '../../shared/ui/Pager';
import { Spinner } from '../../shared/ui/Spinner';
import { StateView } from '../../shared/ui/StateView';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useNarrow } from '../../shared/ui/useNarrow';
import { useTexts } from '../../shared/words/texts';
import { Podium } from './Podium';
import { RankRow } from './RankRow';
import * as texts from './texts';

const Ranked = record({
  id,
  id_user: id,
  place: number,
  pseudo: text,
  profile_img: text,
  score: number,
});
export type Ranked = Read<typeof Ranked>;

const Ranks = record({
  dataRanksDay: list(Ranked),
  dataRanksMonth: list(Ranked),
  dataRanksAll: list(Ranked),
});

const periods = [
  { title: 'today', rows: 'dataRanksDay', nobody: 'noRanks' },
  { title: 'month', rows: 'dataRanksMonth', nobody: 'noRanksMonth' },
  { title: 'main', rows: 'dataRanksAll', nobody: 'noRanksMain' },
] as const;

interface LeaderboardsProps extends Pick<Form, 'path' | 'fields'> {
  /** What was played. */
  name: string;
  colors: readonly [string, string];
  /** Behind the points. */
  pill: string;
  /** Above the month's podium. */
  monthly?: string;
}

/** The best players of the day, the month and all time: three on a podium, the others below. */
export function Leaderboards({ name, colors, pill, monthly, ...form }: LeaderboardsProps) {
  const words = useTexts(texts.TovreGameRanks);
  const { top } = useSafeAreaInsets();
  const [page, turnTo] = useState(0);
  const isNarrow = useNarrow();
  const ranks = useLoaded({ ...form, shape: Ranks });
  useNewDay(ranks.renew);

  return (
    <OnColor>
      <Gradient colors={colors} style={[styles.fill, { paddingTop: top + headerHeight }]}>
        <View role="tablist" style={styles.tabs}>
          {periods.map(({ title }, place) => {
            const active = place === page;
            return (
              <Touchable
                key={title}
                role="tab"
                aria-selected={active}
                onPress={() => turnTo(place)}
                style={styles.tab}
              >
                <Text
                  weight={active ? 'bold' : 'regular'}
                  numberOfLines={1}
                  maxFontSizeMultiplier={1.1}
                  style={[active ? styles.active : styles.resting, isNarrow && styles.narrow]}
                >
                  {words[title]}
                </Text>
                <View style={[styles.line, active && styles.white]} />
              </Touchable>
            );
          })}
        </View>
        <Loaded of={ranks} skeleton={<Spinner size={44} color="white" />}>
          {(loaded) => (
            <Pager page={page} onChange={turnTo}>
              {periods.map(({ title, rows, nobody }) => {
                const ranked = loaded[rows];
                if (!ranked.length) {
                  const text = `${words[nobody]} ${name}. ${words.backLater}`;
                  return <StateView key={title} icon="podium-gold" title={text} />;
                }
                return (
                  <View key={title} style={styles.fill}>
                    {title === 'month' && monthly && (
                      <Text center color="quiet" style={styles.monthly}>
                        {monthly}
                      </Text>
                    )}
                    <Podium ranked={ranked.slice(0, 3)} pill={pill} />
                    <View style={styles.panel}>
                      <FlatList
                        data={ranked.filter(({ place }) => place > 3)}
                        keyExtractor={(member) => member.id}
                        renderItem={({ item }) => <RankRow member={item} pill={pill} />}
                      />
                    </View>
                  </View>
                );
              })}
            </Pager>
          )}
        </Loaded>
      </Gradient>
    </OnColor>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  tabs: { flexDirection: 'row', height: 48, paddingHorizontal: 8 },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  active: { fontSize: 21, lineHeight: 26 },
  resting: { fontSize: 18, lineHeight: 26, opacity: 0.8 },
  narrow: { fontSize: 17 },
  line: { position: 'absolute', bottom: 4, width: 26, height: 3, borderRadius: 2 },
  white: { backgroundColor: 'white' },
  monthly: { paddingHorizontal: 20, paddingTop: 4 },
  panel: {
    flex: 1,
    paddingTop: 10,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: 'white',
    overflow: 'hidden',
  },
});

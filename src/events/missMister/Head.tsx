import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { pushScreen, useNavigation } from '../../shared/open/navigation';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Text } from '../../shared/ui/Text';
import { useNarrow } from '../../shared/ui/useNarrow';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { gold } from './looks';
import type { Contest } from './records';
import { phases } from './records';
import { MissMisterHome } from './texts';
import { TimeLeft } from './TimeLeft';

interface HeadProps {
  /** null: it isn't known yet. */
  contest: Contest | null;
  children: ReactNode;
}

/** What it is, how far it has come, and the ways out. */
export function Head({ contest, children }: HeadProps) {
  const texts = useTexts(MissMisterHome);
  const { close } = useTexts(Main);
  const navigation = useNavigation();
  const isNarrow = useNarrow();
  const { phase, isOpen } = contest ?? {};
  const until =
    phase === phases.candidacies
      ? texts.startIn
      : phase === phases.results
        ? texts.nextDavovIdirIn
        : texts.resultIn;
  return (
    <>
      <View style={styles.row}>
        <Icon name="crown" size={34} color={gold} />
        <View style={styles.words}>
          <Text size="screen" role="heading" numberOfLines={1}>
            {isOpen && phase === phases.final && !isNarrow
              ? `DavovIdir - ${texts.finale}`
              : 'DavovIdir'}
          </Text>
          {contest?.isOpen && (
            <Text
              size="rowNote"
              weight="medium"
              color="quiet"
              role="timer"
              numberOfLines={2}
              maxFontSizeMultiplier={1.1}
            >
              {until} <TimeLeft of={contest} />
            </Text>
          )}
        </View>
        <RoundButton
          icon="history"
          label={texts.history}
          size={22}
          color="white"
          style={styles.button}
          onPress={() => pushScreen('MissMisterHistory')}
        />
        <RoundButton
          icon="close"
          label={close}
          size={22}
          color="white"
          style={styles.button}
          onPress={navigation.goBack}
        />
      </View>
      {isOpen && <Phases phase={phase!} />}
      {children}
    </>
  );
}

function Phases({ phase }: { phase: number }) {
  const { registerDesc, desc3, finale } = useTexts(MissMisterHome);
  return (
    <View role="list" style={styles.phases}>
      {[registerDesc, desc3, finale].map((name, place) => {
        const isDone = phase === phases.results || place + 1 < phase;
        const isNow = place + 1 === phase;
        return (
          <View key={name} role="listitem" style={styles.phase}>
            <View style={[styles.bar, isDone && styles.done, isNow && styles.now]} />
            <View style={styles.name}>
              {isDone && <Icon name="check-bold" size={13} color="white" />}
              <Text
                size="username"
                weight={isNow ? 'bold' : 'medium'}
                numberOfLines={1}
                maxFontSizeMultiplier={1.1}
                style={isNow && styles.gold}
              >
                {name}
              </Text>
            </View>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...inRow(10), minHeight: 54, paddingLeft: 16, paddingRight: 12 },
  words: { flex: 1 },
  button: { borderRadius: 22, backgroundColor: 'rgba(255,255,255,.14)' },
  phases: { flexDirection: 'row', gap: 8, marginTop: 4, paddingHorizontal: 16 },
  phase: { flex: 1, gap: 4 },
  bar: { height: 5, borderRadius: 3, backgroundColor: 'rgba(255,255,255,.3)' },
  done: { backgroundColor: 'white' },
  now: { backgroundColor: gold },
  name: inRow(4),
  gold: { color: 'rgb(255,226,120)' },
});

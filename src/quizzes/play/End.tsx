import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Motion } from '../../shared/ui/Motion';
import { Text } from '../../shared/ui/Text';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import type { Kind } from '../kinds';
import { QuizButton } from '../QuizButton';
import * as texts from '../texts';
import { Emblem } from './Emblem';
import type { Party } from './party';
import { ranked } from './answering';
import { PlayerList } from './PlayerList';
import { Cheers } from './Round';

interface EndProps {
  kind: Kind;
  party: Pick<Party, 'dataUsers'>;
  /** What it comes to for the member. */
  result?: string;
  /** In Doro, for the first ones. */
  prizes?: readonly number[];
  onLeave: () => void;
}

/** The ranking of a party: the member's own place first. */
export function End({ kind, party, result, prizes, onLeave }: EndProps) {
  const { finalRank } = useTexts(texts.Party);
  const { leave } = useTexts(Main);
  const { bottom } = useSafeAreaInsets();
  const players = ranked(party.dataUsers, 'scoreGlobal');
  return (
    <>
      <PlayerList
        ownFirst
        kind={kind}
        players={players}
        prizes={prizes}
        header={
          <View style={styles.head}>
            <Emblem kind={kind} />
            <Motion motion="grow">
              <Text role="heading" center color={kind.look.ink} style={styles.title}>
                {finalRank}
              </Text>
            </Motion>
            {result !== undefined && (
              <Text size="message" center color={kind.look.ink}>
                {result}
              </Text>
            )}
          </View>
        }
      />
      <QuizButton
        kind={kind}
        label={leave}
        onPress={onLeave}
        style={[styles.leave, { marginBottom: Math.max(bottom, 42) }]}
      />
      {players[0] && players[0].scoreGlobal > 0 && <Cheers />}
    </>
  );
}

const styles = StyleSheet.create({
  head: { gap: 8, paddingTop: 16, paddingBottom: 16, paddingHorizontal: 16 },
  title: { fontSize: 28, lineHeight: 36, fontFamily: 'SignikaNegative-Bold' },
  leave: { marginHorizontal: 16, marginTop: 8 },
});

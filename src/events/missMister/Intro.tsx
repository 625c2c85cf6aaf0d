import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { pushScreen } from '../../shared/open/navigation';
import { Button } from '../../shared/ui/Button';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { gold } from './looks';
import { OneByOne } from './OneByOne';
import { Panel } from './Panel';
import type { Contest } from './records';
import { phases, standings } from './records';
import { MissMisterHome } from './texts';

interface IntroProps {
  contest: Contest;
  onVote: () => void;
}

/** How the contest goes, and what the member can do now. */
export function Intro({ contest: { phase, isOpen, standing }, onVote }: IntroProps) {
  const texts = useTexts(MissMisterHome);
  const { bottom } = useSafeAreaInsets();
  const cards = [
    { of: phases.candidacies, title: texts.registerDesc, text: texts.registerDesc2 },
    { of: phases.votes, title: texts.desc3, text: texts.desc4 },
    { of: phases.final, title: texts.finale, text: texts.desc6 },
  ];
  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        <Panel>
          <Motion motion="grow" style={styles.crown}>
            <Icon name="crown" size={84} color={gold} />
          </Motion>
          <Text size="message" center>
            {texts.desc}
          </Text>
        </Panel>
        <OneByOne>
          {cards.map(({ of, title, text }, place) => (
            <Panel key={title} style={[styles.card, isOpen && of === phase && styles.now]}>
              <Text size="screen" style={styles.gold}>
                {place + 1}
              </Text>
              <View style={styles.words}>
                <Text size="heading">{title}</Text>
                <Text color="quiet">{text}</Text>
              </View>
            </Panel>
          ))}
        </OneByOne>
      </ScrollView>
      <Panel style={[styles.action, { marginBottom: bottom + 12 }]}>
        {!isOpen ? (
          <Text size="heading" center style={styles.closed}>
            {texts.closed}
          </Text>
        ) : phase === phases.votes ? (
          <Button ground="loggedOut" label={texts.vote} onPress={onVote} />
        ) : standing === standings.none ? (
          <>
            <Text center>{texts.desc2}</Text>
            <Button
              ground="loggedOut"
              label={texts.register}
              onPress={() => pushScreen('MissMisterRegister')}
            />
          </>
        ) : (
          <View style={styles.standing}>
            <Icon
              name={standing === standings.runs ? 'check-bold' : 'timer-sand'}
              size={22}
              color="white"
            />
            <Text size="heading">
              {standing === standings.runs ? texts.registered : texts.inWaitingRegister}
            </Text>
          </View>
        )}
      </Panel>
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: 10 },
  crown: { alignSelf: 'center' },
  card: { ...inRow(14), paddingHorizontal: 16 },
  now: { boxShadow: `inset 0px 0px 0px 2px ${gold}` },
  gold: { color: gold },
  words: { flex: 1 },
  action: { alignItems: 'center', gap: 12, marginTop: 10 },
  closed: { color: 'rgb(255,184,92)' },
  standing: { ...inRow(10), minHeight: 44 },
});

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '../../shared/ui/Button';
import { Motion } from '../../shared/ui/Motion';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import type { Contest } from './records';
import { phases } from './records';
import { VuzidIrizo } from './texts';

interface IntroProps {
  contest: Contest;
  onPhoto: () => void;
  onOpen: (page: 'votes' | 'results') => void;
}

/** The rules, and what can be done now. */
export function Intro({ contest, onPhoto, onOpen }: IntroProps) {
  const texts = useTexts(VuzidIrizo);
  const { theme: themeWord } = useTexts(Main);
  const { bottom } = useSafeAreaInsets();
  const { statusVuzidirizo: phase, remainTime, theme, lastVuzidirizoDate: last } = contest;
  const rules = [texts.desc1, texts.desc2, texts.desc3, texts.desc4, texts.desc5];
  const about = theme && `${themeWord} : ${theme}`;

  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        <Motion motion="grow">
          <Picture name="vuzidirizo" size={120} />
        </Motion>
        <View style={styles.panel}>
          <Text size="screen" center>
            {texts.title}
          </Text>
          {rules.map((rule) => (
            <View key={rule} style={styles.rule}>
              <Icon name="check" size={18} color={gold} />
              <Text style={styles.words}>{rule}</Text>
            </View>
          ))}
        </View>
      </ScrollView>
      <View style={[styles.foot, { paddingBottom: bottom + 12 }]}>
        {phase === phases.photos && contest.isParticipate && (
          <Now title={texts.sended} text={`${texts.willHave} ${remainTime}`}>
            <Motion motion="grow">
              <Icon name="check-circle" size={44} color="white" />
            </Motion>
          </Now>
        )}
        {phase === phases.photos && !contest.isParticipate && (
          <Now title={about} text={`${texts.beforeVote} : ${remainTime}`}>
            <Button ground="loggedOut" icon="camera" label={texts.takePicture} onPress={onPhoto} />
          </Now>
        )}
        {phase === phases.votes && (
          <Now title={about} text={`${texts.endVotes} : ${remainTime}`}>
            <Button ground="loggedOut" label={texts.vote} onPress={() => onOpen('votes')} />
          </Now>
        )}
        {phase === phases.results && (
          <Now title={about} text={`${texts.next} : ${remainTime}`}>
            <Button
              ground="loggedOut"
              label={`${texts.seeResults2} ${last}`}
              onPress={() => onOpen('results')}
            />
          </Now>
        )}
        {phase === phases.final && (
          <Now title="" text={`${texts.next} : ${remainTime}`}>
            <Button ground="loggedOut" label={texts.seeResults} onPress={() => onOpen('results')} />
          </Now>
        )}
      </View>
    </>
  );
}

interface NowProps {
  title: string;
  text: string;
  children: ReactNode;
}

function Now({ title, text, children }: NowProps) {
  return (
    <View style={[styles.panel, styles.now]}>
      {title !== '' && (
        <Text size="heading" center>
          {title}
        </Text>
      )}
      <Text center>{text}</Text>
      {children}
    </View>
  );
}

const gold = 'rgb(255, 216, 77)';

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 16, padding: 16 },
  foot: { paddingTop: 12, paddingHorizontal: 16 },
  panel: {
    alignSelf: 'stretch',
    gap: 10,
    padding: 16,
    borderRadius: 20,
    backgroundColor: 'rgba(112,16,0,.62)',
  },
  now: { alignItems: 'center' },
  rule: { flexDirection: 'row', gap: 10 },
  words: { flex: 1 },
});

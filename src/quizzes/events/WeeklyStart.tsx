import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { askBalance } from '../../shared/ask/deal';
import { trade } from '../../shared/ask/trade';
import { useRequest } from '../../shared/ask/useRequest';
import { seenIn } from '../../shared/net/requests';
import { getState } from '../../shared/state/store';
import { Announced } from '../../shared/ui/Announced';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { counted } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { QuizButton } from '../QuizButton';
import { weekly } from './looks';
import * as texts from './texts';
import type { Weekly, WeeklyEvent } from './weekly';
import { ownHome, path } from './weekly';

interface WeeklyStartProps {
  quiz: Weekly;
  tell: (event: WeeklyEvent) => void;
  /** For a try: nothing can be won, and nothing is paid. */
  isBeta: boolean;
  /** Why nobody can take part now. */
  refusal: string;
}

/** In Doro. */
const entry = 20;

/** What can be won, who takes part, and the way to do so. */
export function WeeklyStart({ quiz, tell, isBeta, refusal }: WeeklyStartProps) {
  const words = useTexts(texts.DezarODader);
  const language = useLanguage();
  const { bottom } = useSafeAreaInsets();
  const faces = quiz.home?.participantsShow ?? [];
  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + 24 }]}>
      <Picture name="dezarODader" size={100} />
      <View style={styles.title}>
        <Text size="screen" role="heading">
          DezarODader
        </Text>
        {isBeta && (
          <View style={styles.tag}>
            <Text size="date" weight="bold" color={weekly.look.accent}>
              {words.beta}
            </Text>
          </View>
        )}
      </View>
      <Text size="message" center>
        {words.welcome}
      </Text>
      {isBeta ? (
        <Text center>{words.test}</Text>
      ) : (
        <View style={[styles.plate, { backgroundColor: weekly.look.plate }]}>
          <Text weight="medium">{words.gifts}</Text>
          {[words.prize1, '1500 Doro', '750 Doro'].map((prize, place) => (
            <Text key={prize} size="heading">
              {['🥇', '🥈', '🥉'][place]} {prize}
            </Text>
          ))}
        </View>
      )}
      <View style={styles.foot}>
        {faces.length > 0 && (
          <>
            <Text weight="semi">{counted(faces.length, words.participants, language)}</Text>
            <View aria-hidden style={styles.faces}>
              {faces.slice(0, 20).map((picture, place) => (
                <Face key={place} picture={picture} size={28} style={styles.face} />
              ))}
            </View>
          </>
        )}
        <Action quiz={quiz} tell={tell} isBeta={isBeta} refusal={refusal} />
      </View>
    </ScrollView>
  );
}

function Action({ quiz: { home, startsIn }, tell, isBeta, refusal }: WeeklyStartProps) {
  const words = useTexts(texts.DezarODader);
  const [join, isJoining] = useRequest(() =>
    trade({
      path,
      fields: { type: 'participate' },
      arrival: seenIn(ownHome, ({ statusParticipate }) => statusParticipate),
      onDone() {
        tell({ type: 'joined', picture: getState().profileUpdate.userInfos.profile_img });
        // Not every service takes the price at once.
        void askBalance();
      },
    }),
  );

  if (home?.alreadyStarted) return <Said text={words.alreadyStart} />;
  if (home?.statusParticipate) {
    if (startsIn === null) return <Said text={words.willStart} />;
    return (
      <Announced role="status" style={styles.countdown}>
        {startsIn > 0 ? (
          <Text size="screen" color={weekly.look.accent}>
            {words.startIn} {startsIn}s
          </Text>
        ) : (
          <Motion motion="pulse">
            <Text size="screen" color={weekly.look.accent}>
              {words.launching}
            </Text>
          </Motion>
        )}
        <Text color={weekly.look.accent}>{words.stayOnPage}</Text>
      </Announced>
    );
  }
  return (
    <QuizButton
      kind={weekly}
      label={isBeta ? words.participe : `${words.participe} · ${entry} Doro`}
      busy={isJoining}
      onPress={() => (refusal ? showToast(refusal, 'long') : void join())}
      style={styles.join}
    />
  );
}

function Said({ text }: { text: string }) {
  return (
    <Text size="message" role="status" center>
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', gap: 16, paddingTop: 4, paddingHorizontal: 20 },
  title: inRow(8),
  tag: { paddingHorizontal: 8, borderRadius: 8, backgroundColor: 'white' },
  plate: { alignSelf: 'stretch', alignItems: 'center', gap: 8, padding: 16, borderRadius: 20 },
  foot: { alignSelf: 'stretch', alignItems: 'center', gap: 12, marginTop: 'auto' },
  faces: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', paddingLeft: 6 },
  face: { marginLeft: -6, marginBottom: 4 },
  countdown: {
    alignSelf: 'stretch',
    alignItems: 'center',
    gap: 4,
    padding: 16,
    borderRadius: 20,
    backgroundColor: 'white',
  },
  join: { alignSelf: 'stretch' },
});

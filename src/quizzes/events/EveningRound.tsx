import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { Spinner } from '../../shared/ui/Spinner';
import { Text } from '../../shared/ui/Text';
import { useNarrow } from '../../shared/ui/useNarrow';
import { decimal } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { Answers } from '../play/Answers';
import { Emblem } from '../play/Emblem';
import { ranked } from '../play/answering';
import { Cheers, Result } from '../play/Round';
import { useExtract } from '../play/useExtract';
import { Party as PartyWords } from '../texts';
import type { Evening, EveningEvent, Party } from './evening';
import { evening as look } from './looks';
import * as texts from './texts';
import { VoteBubble } from './VoteBubble';

interface EveningRoundProps {
  evening: Evening;
  party: Party;
  tell: (event: EveningEvent) => void;
}

/** A song to be named, then which one it was. */
export function EveningRound({ evening, party, tell }: EveningRoundProps) {
  const isMute = useExtract(party);
  const { votes, answer } = evening;
  const isOpen = party.roundStatus === 'question';
  return (
    <>
      <View aria-hidden style={styles.votes}>
        {votes.map((vote) => (
          <VoteBubble
            key={vote.key}
            vote={vote}
            onFinish={() => tell({ type: 'passed', key: vote.key })}
          />
        ))}
      </View>
      {!party.questionInfos || !party.roundStatus ? (
        <Spinner size={44} color="white" />
      ) : isOpen ? (
        <Titles
          key={party.indexCurrentQuestion}
          answer={answer}
          party={party}
          isMute={isMute}
          onChoose={(choice) => tell({ type: 'choose', choice })}
        />
      ) : (
        <Result ofMany key={party.indexCurrentQuestion} kind={look} party={party} />
      )}
      <Scores evening={evening} party={party} />
      {isOpen && !!answer?.points && <Cheers />}
    </>
  );
}

interface TitlesProps {
  answer: Evening['answer'];
  party: Party;
  isMute: boolean;
  onChoose: (choice: number) => void;
}

function Titles({ answer, party, isMute, onChoose }: TitlesProps) {
  const words = useTexts(PartyWords);
  const isLow = useWindowDimensions().height < 700;
  const { answers } = party.questionInfos!;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {!isLow && (
        <View style={styles.disc}>
          <Waves />
          <Emblem kind={look} />
          <Waves isRight />
        </View>
      )}
      <Text size="button" style={[styles.count, !isLow && styles.overlapping]}>
        {party.indexCurrentQuestion + 1} / {party.questionsNB}
      </Text>
      <Text size="screen" role="heading" center color={ink}>
        {words.titleWhat}
      </Text>
      {isMute && (
        <Text center role="status" color={ink}>
          {words.noSound}
        </Text>
      )}
      <Motion motion="rise" style={styles.answers}>
        <Answers isSong of={answers} answer={answer} onChoose={onChoose} />
      </Motion>
    </ScrollView>
  );
}

const heights = [10, 28, 18, 34, 24, 52, 32];

/** Beside the record. */
function Waves({ isRight = false }: { isRight?: boolean }) {
  return (
    <View aria-hidden style={[styles.waves, isRight && styles.mirrored]}>
      {heights.map((height, place) => (
        <View key={place} style={[styles.wave, { height }]} />
      ))}
    </View>
  );
}

/** The member's points, and the best of all. */
function Scores({ evening: { me }, party }: Omit<EveningRoundProps, 'tell'>) {
  const words = useTexts(texts.BlindTest);
  const language = useLanguage();
  const { bottom } = useSafeAreaInsets();
  const isNarrow = useNarrow();
  const players = ranked(party.dataUsers, 'scoreGlobal');
  const own = players.find(({ idUser }) => idUser === me.idUser);
  const [best] = players;
  return (
    <View style={[styles.scores, { paddingBottom: bottom + 14 }]}>
      {!isNarrow && (
        <View style={styles.own}>
          <Face picture={me.profile_img} size={40} />
        </View>
      )}
      <View>
        <Text size="username" color="white">
          {words.myScore}
        </Text>
        <Text size="button" color="white">
          {own?.scoreGlobal ? decimal(own.scoreGlobal.toFixed(2), language) : 0} pts
        </Text>
      </View>
      {best && best.scoreGlobal > 0 && (
        <>
          <View style={styles.best}>
            <Text size="username" color="white">
              {words.best}
            </Text>
            <View style={styles.leader}>
              <Text size="button" numberOfLines={1} color="white" style={styles.name}>
                {best.pseudo}
              </Text>
              <Text size="button" numberOfLines={1} color="white" style={styles.whole}>
                {' : '}
                {decimal(best.scoreGlobal.toFixed(2), language)} pts
              </Text>
            </View>
          </View>
          <Face picture={best.profile_img} size={40} />
        </>
      )}
    </View>
  );
}

const { ink, plate } = look.look;

const styles = StyleSheet.create({
  votes: { ...StyleSheet.absoluteFill, bottom: 80, overflow: 'hidden', pointerEvents: 'none' },
  page: { gap: 12, paddingTop: 4, paddingBottom: 20, paddingHorizontal: 16 },
  disc: { ...inRow(16), justifyContent: 'center' },
  waves: inRow(6),
  mirrored: { transform: [{ scaleX: -1 }] },
  wave: { width: 5, borderRadius: 3, backgroundColor: plate },
  count: {
    alignSelf: 'center',
    paddingVertical: 5,
    paddingHorizontal: 14,
    borderRadius: 15,
    color: 'white',
    backgroundColor: plate,
    overflow: 'hidden',
  },
  overlapping: { marginTop: -16 },
  answers: { gap: 10 },
  scores: {
    ...inRow(10),
    paddingTop: 14,
    paddingHorizontal: 16,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: plate,
  },
  own: { borderRadius: 24, borderWidth: 3, borderColor: 'white' },
  best: { flex: 1, alignItems: 'flex-end' },
  leader: { flexDirection: 'row', maxWidth: '100%' },
  name: { flexShrink: 1 },
  whole: { flexShrink: 0 },
});

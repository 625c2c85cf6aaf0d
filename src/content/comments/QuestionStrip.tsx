import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { repeatable } from '../../shared/net/requests';
import { isMe } from '../../shared/net/session';
import { inTurn } from '../../shared/ask/inTurn';
import { useRequest } from '../../shared/ask/useRequest';
import { openSheet } from '../../shared/open/openSheet';
import type { QuestionReceived } from '../../shared/state/records';
import { hasHighGrade } from '../../shared/state/grades';
import { useStore } from '../../shared/state/store';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Switch } from '../../shared/ui/Switch';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { Gradient } from '../../platform/Gradient';
import type { Asker } from '../questions/feature';
import type { Surroundings } from './page';
import { WindowContent } from './texts';

interface QuestionStripProps {
  question: QuestionReceived;
  /** null while the page loads. */
  about: Surroundings | null;
  /** Anybody may answer. */
  isOpen: boolean | null;
  onOpen: (open: boolean) => void;
}

/** Older questions tell who asked them to nobody but their receiver. */
const firstRevealed = 125_351;

/** Above the answers to a question: who may answer, and who asked. */
export function QuestionStrip({ question, about, isOpen, onOpen }: QuestionStripProps) {
  const texts = useTexts(WindowContent);
  const colors = useColors();
  const isDetective = useStore(hasHighGrade);
  const [revealed, setRevealed] = useState<Asker | null>(null);
  const asker =
    revealed ??
    (about?.profile_img_discovered
      ? {
          id_user: about.id_user_discovered,
          pseudo: about.pseudo_discovered,
          profile_img: about.profile_img_discovered,
        }
      : null);
  const [refused, setRefused] = useState(false);
  const [setParticipation] = useRequest((open: boolean) =>
    inTurn(`participation ${question.id}`, {
      ...repeatable({
        path: '/app/contents/questions/questionsReceivedActions.php',
        fields: {
          idElseUser: 0,
          action: 'setParticipationStatus',
          value: open,
          idQuestionReceived: question.id,
        },
      }),
      now: () => onOpen(open),
      undo: () => onOpen(!open),
    }),
  );

  const isReceiver = isMe(question.id_else_user);
  const isFree = isReceiver && isDetective;
  const canReveal =
    question.anonymous &&
    !asker &&
    !refused &&
    (isFree || (!isMe(question.id_user) && Number(question.id) > firstRevealed));

  return (
    <View style={styles.strip}>
      {isReceiver && (
        <View style={[styles.row, { backgroundColor: colors.tint }]}>
          <View style={styles.words}>
            <Text weight="semi">{texts.allPeople}</Text>
            <Text size="date" weight="semi" style={isOpen ? styles.enabled : styles.disabled}>
              {isOpen === null ? ' ' : isOpen ? texts.enabled : texts.disabled}
            </Text>
          </View>
          <Switch
            label={texts.allPeople}
            on={isOpen === true}
            onChange={(open) => void setParticipation(open)}
          />
        </View>
      )}
      {canReveal && (
        <Touchable
          disabled={!about}
          onPress={() =>
            openSheet('modalDiscoverAnonymous', {
              question,
              onRevealed: setRevealed,
              onRefused: () => setRefused(true),
            })
          }
        >
          <Gradient colors={['rgb(76,196,221)', 'rgb(0,205,195)']} angle={90} style={styles.row}>
            <View>
              <Picture name="userHidden" size={40} />
              {isFree && <Picture name="detective" size={17} style={styles.badge} />}
            </View>
            <Text weight="semi" color="white">
              {texts.discoverAno}
            </Text>
          </Gradient>
        </Touchable>
      )}
      {asker && (
        <Touchable onPress={() => pushScreen('Profile', { id: asker.id_user })}>
          <Gradient colors={['rgb(90,0,146)', 'rgb(168,40,144)']} angle={90} style={styles.row}>
            <Face picture={asker.profile_img} size={40} />
            <View style={styles.words}>
              <Text weight="semi" color="white">
                {asker.pseudo}
              </Text>
              <Text size="date" color="white">
                {texts.discovered}
              </Text>
            </View>
          </Gradient>
        </Touchable>
      )}
      {!isReceiver && (
        <Text size="username" color="quiet" center style={styles.line}>
          {isOpen === null
            ? ' '
            : `${question.pseudoElseUser} ${isOpen ? texts.authorized : texts.forbid}`}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { gap: 6, paddingVertical: 6, paddingHorizontal: 10 },
  row: { ...inRow(12), padding: 10, borderRadius: 15 },
  words: { flex: 1 },
  enabled: { color: 'rgb(39,168,90)' },
  disabled: { color: 'rgb(214,106,0)' },
  badge: { position: 'absolute', right: -3, bottom: -3 },
  line: { paddingVertical: 6 },
});

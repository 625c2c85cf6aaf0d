import { StyleSheet, View } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import type { Grade } from '../../shared/state/grades';
import { gradeNames, hasHighGrade } from '../../shared/state/grades';
import { useStore } from '../../shared/state/store';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { TouchHighlight } from '../../shared/ui/Touchable';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import * as texts from './texts';

/** What the service says about a list beside its members. */
export interface Told {
  /** The list belongs to a content whose answers can be seen. */
  isContent: boolean;
  noFollowerUserNB: number;
  unfollowedNB: number;
}

interface PerksProps {
  type: string;
  idContent: string;
  /** The member's own followers or follows. */
  isOwn: boolean;
  told: Told;
}

/** What more there is to learn from a list, by a grade or by holding a row. */
export function Perks({ type, idContent, isOwn, told }: PerksProps) {
  const words = useTexts(texts.UserShowContent);
  const { tint } = useColors();
  const seesAnswers = useStore(hasHighGrade);
  const { isContent, noFollowerUserNB, unfollowedNB } = told;

  if (isContent && seesAnswers) {
    return (
      <TouchHighlight
        style={[styles.card, { backgroundColor: tint }]}
        onPress={() =>
          pushScreen('UserShowAnswersDetective', { idContent, typeContent: type, goTo: 'votes' })
        }
      >
        <Picture name="detective" size={28} />
        <Text size="option" style={styles.words}>
          {words.discoverDetective}
        </Text>
        <Icon name="chevron-right" size={24} color="quiet" />
      </TouchHighlight>
    );
  }
  if (isContent) {
    return (
      <View style={[styles.card, { backgroundColor: tint }]}>
        <Motion motion="pulse">
          <Text style={styles.flame}>🔥</Text>
        </Motion>
        <Text size="username" style={styles.words}>
          {words.info}
        </Text>
      </View>
    );
  }
  if (type === 'votesDavovidir' && seesAnswers) {
    return (
      <View style={[styles.card, { backgroundColor: tint }]}>
        <Picture name="detective" size={28} />
        <Text size="option">{`${words.advantage} ${gradeNames.detective} & ${gradeNames.vip}`}</Text>
      </View>
    );
  }
  if (!isOwn) return null;
  return (
    <>
      {noFollowerUserNB > 0 && <Count text={`${noFollowerUserNB} ${words.noFollow}`} grade="vip" />}
      {unfollowedNB > 0 && <Count text={`${unfollowedNB} ${words.unfollowed}`} grade="detective" />}
    </>
  );
}

interface CountProps {
  text: string;
  /** Who may see their names. */
  grade: Grade;
}

function Count({ text, grade }: CountProps) {
  const { advantage } = useTexts(texts.UserShowContent);
  const { tint } = useColors();
  return (
    <TouchHighlight
      style={[styles.card, { backgroundColor: tint }]}
      onPress={() => pushScreen('PremiumProfileVisit')}
    >
      <Picture name={grade} size={28} />
      <View style={styles.words}>
        <Text size="option">{text}</Text>
        <Text size="date" color="quiet">
          {`${advantage} ${gradeNames[grade]}`}
        </Text>
      </View>
      <Icon name="chevron-right" size={24} color="quiet" />
    </TouchHighlight>
  );
}

const styles = StyleSheet.create({
  card: {
    ...inRow(12),
    minHeight: 52,
    marginHorizontal: 16,
    marginVertical: 4,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 15,
  },
  words: { flex: 1 },
  flame: { fontSize: 22, lineHeight: 28 },
});

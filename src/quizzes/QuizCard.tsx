import { StyleSheet, View } from 'react-native';
import { getMediaURL } from '../shared/net/medias';
import { pushScreen } from '../shared/open/navigation';
import { disc } from '../shared/ui/disc';
import { Face } from '../shared/ui/Face';
import { Drawn } from '../shared/ui/Drawn';
import { inRow } from '../shared/ui/inRow';
import { Icon } from '../shared/ui/pictures/Icon';
import { Photo } from '../shared/ui/Photo';
import { Text } from '../shared/ui/Text';
import { showToast } from '../shared/ui/Toast';
import { Touchable } from '../shared/ui/Touchable';
import { counted } from '../shared/words/counts';
import { useLanguage, useTexts } from '../shared/words/texts';
import type { Kind } from './kinds';
import type { Quiz } from './records';
import { titled } from './records';
import { Page } from './texts';

interface QuizCardProps {
  kind: Kind;
  quiz: Quiz;
}

/** What a quiz is: its picture, its author, and the code that leads there. */
export function QuizCard({ kind, quiz }: QuizCardProps) {
  const words = useTexts(Page);
  const { questions } = useTexts(kind.texts);
  const language = useLanguage();
  const { title, category, code, id_user, profile_img, pseudo } = quiz;
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <View style={[styles.picture, { backgroundColor: kind.look.ground[0] }]}>
          <Photo source={getMediaURL(kind.icons, quiz.icon)} style={styles.photo} />
          {category !== '' && (
            <Text size="date" weight="semi" numberOfLines={1} style={styles.category}>
              {titled(category)}
            </Text>
          )}
        </View>
        <View style={styles.facts}>
          <Text size="dialog" role="heading" numberOfLines={3}>
            {title}
          </Text>
          <Touchable
            accessibilityLabel={pseudo}
            hitSlop={10}
            onPress={() => pushScreen('Profile', { id: id_user })}
            style={styles.line}
          >
            <Text size="username" color="quiet">
              {words.by}
            </Text>
            <Face picture={profile_img} size={20} />
            <Text
              size="username"
              weight="semi"
              color="quiet"
              numberOfLines={1}
              style={styles.shrinks}
            >
              {pseudo}
            </Text>
          </Touchable>
          <Text size="username" color="quiet">
            {counted(quiz.questions_nb, questions, language)}
          </Text>
          {code !== '' && (
            <Touchable
              hitSlop={{ top: 8, bottom: 12 }}
              onPress={() => showToast(words.shareCode)}
              style={styles.line}
            >
              <Drawn icon="key-outline" size={16} color={kind.look.accent} />
              <Text size="option" color={kind.look.accent}>
                {words.code} #{code}
              </Text>
            </Touchable>
          )}
          {quiz.private && (
            <Text size="date" color="quiet">
              {words.accessCode}
            </Text>
          )}
        </View>
      </View>
      {quiz.alreadyDone && (
        <View style={styles.done}>
          <Icon name="check-bold" size={14} color="white" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    padding: 12,
    borderRadius: 20,
    backgroundColor: 'white',
    boxShadow: '0px 12px 30px rgba(130,20,30,.24)',
  },
  row: { flexDirection: 'row', gap: 14 },
  picture: {
    width: 92,
    height: 92,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  photo: { position: 'absolute', width: 92, height: 92 },
  category: {
    position: 'absolute',
    bottom: 6,
    maxWidth: 88,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 10,
    backgroundColor: 'white',
    overflow: 'hidden',
  },
  facts: { flex: 1, gap: 4, justifyContent: 'center' },
  line: { ...inRow(6), alignSelf: 'flex-start' },
  shrinks: { flexShrink: 1 },
  done: {
    position: 'absolute',
    top: -6,
    right: -4,
    ...disc(28),
    borderWidth: 2,
    borderColor: 'white',
    backgroundColor: 'rgb(24,128,44)',
  },
});

import { StyleSheet } from 'react-native';
import { vibrate } from '../../platform/haptics';
import { isMe } from '../../app/net/session';
import { pushScreen } from '../../app/navigation';
import { useContent } from '../../app/store/contents';
import type { QuestionReceived } from '../../app/store/records';
import { Main } from '../../app/texts';
import { Face } from '../../app/ui/Face';
import { Box, Ground, Words } from '../../app/ui/Light';
import { Icon } from '../../app/ui/pictures/Icon';
import { Picture } from '../../app/ui/pictures/Picture';
import { fonts } from '../../app/ui/Text';
import { useColors } from '../../app/ui/theme';
import { useTexts } from '../../app/ui/texts';
import { openContentOptions } from '../options/openOptions';
import { cardColors, pageColor } from './cardColors';
import type { PlaceOfCard } from './Content';
import { cardStyles } from './styles';

/** What somebody was asked, and what they answered. */
export function QuestionCard({
  item: given,
  fullscreen,
  noBorder,
  backgroundColored,
}: PlaceOfCard & { item: QuestionReceived }) {
  const item = useContent(given);
  const colors = useColors();
  const main = useTexts(Main);
  const asker = item.anonymous
    ? `${main.anonymous}${isMe(item.id_user) ? ` (${main.me})` : ''}`
    : item.pseudo;
  const openAsker = item.anonymous ? undefined : () => pushScreen('Profile', { id: item.id_user });
  const openAnswerer = () => pushScreen('Profile', { id: item.id_else_user });

  return (
    <Ground
      onPress={() =>
        fullscreen
          ? openContentOptions(item)
          : pushScreen('windowContent', {
              id: item.id,
              type: 'question_received',
              color: pageColor(item),
            })
      }
      onHold={() => {
        openContentOptions(item);
        vibrate(1);
      }}
      style={[
        cardStyles.card,
        styles.card,
        { backgroundColor: backgroundColored ? colors.borderColor : colors.backgroundContent },
        { borderColor: colors.borderColor },
        fullscreen || noBorder ? cardStyles.bare : { boxShadow: colors.cardShadow },
      ]}
    >
      <Box style={styles.row}>
        {item.anonymous ? (
          <Picture name="userHidden" size={38} />
        ) : (
          <Face picture={item.profile_img} size={38} />
        )}
        <Box style={styles.column}>
          <Box style={styles.names}>
            <Words
              lines={1}
              style={[styles.name, { color: colors.secondTextColor }]}
              onPress={openAsker}
            >
              {asker}
            </Words>
            <Words style={[styles.date, { color: colors.date }]}>{item.datepoll}</Words>
          </Box>
          <Words style={[styles.question, { color: colors.secondTextColor }]}>
            {item.question}
          </Words>
        </Box>
      </Box>
      <Box style={[styles.answer, { backgroundColor: colors.tint }]}>
        <Face picture={item.profileImgElseUser} size={33} />
        <Box style={styles.column}>
          <Words
            lines={1}
            style={[styles.answerer, { color: colors.quiet }]}
            onPress={openAnswerer}
          >
            {item.pseudoElseUser}
          </Words>
          <Words style={[styles.message, { color: cardColors(item, colors).text }]}>
            {item.message}
          </Words>
        </Box>
      </Box>
      {item.nbComments > 0 && (
        <Box style={styles.comments}>
          <Icon name="comment" size={18} color={colors.link} />
          <Words style={[styles.count, { color: colors.link }]}>{item.nbComments}</Words>
        </Box>
      )}
    </Ground>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: 14, paddingBottom: 14 },
  row: { flexDirection: 'row', gap: 12 },
  column: { flex: 1, flexShrink: 1 },
  names: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { ...fonts.bold, fontSize: 15, lineHeight: 20, flexShrink: 1 },
  date: { ...fonts.regular, fontSize: 12, lineHeight: 20, flexShrink: 0 },
  question: { ...fonts.semi, marginTop: 2, fontSize: 15, lineHeight: 20 },
  answer: { flexDirection: 'row', gap: 10, marginTop: 12, padding: 12, borderRadius: 15 },
  answerer: { ...fonts.medium, fontSize: 13, lineHeight: 18 },
  message: { ...fonts.regular, fontSize: 15, lineHeight: 20 },
  comments: { flexDirection: 'row', alignItems: 'center', gap: 5, marginTop: 10 },
  count: { ...fonts.semi, fontSize: 13, lineHeight: 18 },
});

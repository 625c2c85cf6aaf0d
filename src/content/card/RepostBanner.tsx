import { StyleSheet } from 'react-native';
import { settings } from '../../platform/settings';
import { isMe } from '../../shared/net/session';
import { pushScreen } from '../../shared/open/navigation';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Box, Tap, Words } from '../../shared/ui/Light';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Sign } from '../../shared/ui/Sign';
import { fonts, sizes } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { askToDeleteRepost } from '../options/openOptions';
import type { PartProps, Published } from './PostedCard';
import { cardLook } from './styles';
import { Card } from './texts';

/** Who shows this content on, and what they say about it. */
export function RepostBanner({ item, colors }: PartProps<Published>) {
  const texts = useTexts(Card);
  const look = cardLook(colors);
  const said = {
    poll: texts.repostThisPoll,
    poll_photos: texts.repostedPollPhotos,
    opinion: texts.repostedPost,
  }[item.typeContent];
  const id = item.id_user_repost ?? '';

  return (
    <Box style={styles.banner}>
      <Tap style={styles.reposter} onPress={() => pushScreen('Profile', { id })}>
        <Face picture={item.profileImgUserRepost} size={33} />
        <Box style={styles.words}>
          <Box style={styles.names}>
            <Words lines={1} style={[styles.name, { color: colors.contentText }]}>
              {item.pseudoUserRepost}
            </Words>
            {item.premium_user_repost && <Picture name="premiumBadge" size={14} />}
            {id !== '' && id === settings.serviceAccountId && <Picture name="verified" size={14} />}
          </Box>
          <Words lines={3} style={look.small}>
            {item.msg.trim() || `🔁 ${said}`}
          </Words>
        </Box>
      </Tap>
      {isMe(id) ? (
        <Tap
          style={styles.delete}
          label={texts.deleteRepost}
          onPress={() => askToDeleteRepost(item)}
        >
          <Sign name="trash-can-outline" style={{ color: colors.quiet }} />
        </Tap>
      ) : (
        <Words style={look.date}>{item.date_repost}</Words>
      )}
    </Box>
  );
}

const styles = StyleSheet.create({
  banner: { flexDirection: 'row', alignItems: 'center', marginBottom: 12, marginHorizontal: 15 },
  reposter: { flex: 1, ...inRow(12), marginLeft: 2 },
  words: { flex: 1 },
  names: inRow(4),
  name: { ...sizes.username, ...fonts.semi },
  delete: { width: 44, height: 44, margin: -8, alignItems: 'center', justifyContent: 'center' },
});

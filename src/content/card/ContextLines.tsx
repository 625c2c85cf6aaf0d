import { StyleSheet } from 'react-native';
import { settings } from '../../platform/settings';
import { isMe } from '../../app/net/session';
import { pushScreen } from '../../app/navigation';
import { Main } from '../../app/texts';
import { Face } from '../../app/ui/Face';
import { Box, Tap, Words } from '../../app/ui/Light';
import { Icon } from '../../app/ui/pictures/Icon';
import { Picture } from '../../app/ui/pictures/Picture';
import { fonts } from '../../app/ui/Text';
import { showToast } from '../../app/ui/Toast';
import { useTexts } from '../../app/ui/texts';
import { askToDeleteRepost } from '../options/openOptions';
import type { BodyProps, Published } from './PostedCard';
import { Card } from './texts';

/** Why the member sees this content. */
export function ContextLines({ item, colors }: BodyProps<Published>) {
  const texts = useTexts(Card);
  const { aAnonymousUser } = useTexts(Main);
  const lines = [
    item.interest && `✨ ${texts.basedInterest}`,
    item.isSuggestComment &&
      `💬 ${item.isSuggestComment} ${
        item.isSuggestComment === 'Tu' ? texts.contentCommentedHimself : texts.contentCommented
      }`,
    item.descContentHeader,
    item.trends && `🔥 ${texts.contentPopular}`,
  ].filter(Boolean);
  const author = item.anonymous ? aAnonymousUser : item.pseudo;

  return (
    <>
      {lines.map((line) => (
        <Words key={String(line)} lines={1} style={[styles.line, { color: colors.quiet }]}>
          {line}
        </Words>
      ))}
      {item.promoted && (
        <Words
          style={[styles.line, { color: colors.link }]}
          onPress={() => showToast(`${author} ${texts.payToHighlighted}`)}
        >
          🚀 {texts.contentHighlighted}
        </Words>
      )}
    </>
  );
}

/** Who shows this content on, and what they say about it. */
export function RepostBanner({ item, colors }: BodyProps<Published>) {
  const texts = useTexts(Card);
  const label = {
    poll: texts.repostThisPoll,
    poll_photos: texts.repostedPollPhotos,
    opinion: texts.repostedPost,
  }[item.typeContent];
  const id = item.id_user_repost ?? '';
  const message = item.msg.trim();

  return (
    <Tap style={styles.banner} onPress={() => pushScreen('Profile', { id })}>
      <Face picture={item.profileImgUserRepost} size={33} />
      <Box style={styles.words}>
        <Box style={styles.row}>
          <Words lines={1} style={[styles.reposter, { color: colors.contentText }]}>
            {item.pseudoUserRepost}
          </Words>
          {item.premium_user_repost && <Picture name="premiumBadge" size={14} />}
          {id !== '' && id === settings.serviceAccountId && <Picture name="verified" size={14} />}
        </Box>
        <Words lines={3} style={[styles.said, { color: colors.quiet }]}>
          {message || `🔁 ${label}`}
        </Words>
      </Box>
      {isMe(id) ? (
        <Tap
          style={styles.delete}
          label={texts.deleteRepost}
          onPress={() => askToDeleteRepost(item)}
        >
          <Icon name="trash-can-outline" size={20} color={colors.quiet} />
        </Tap>
      ) : (
        <Words style={[styles.date, { color: colors.date }]}>{item.date_repost}</Words>
      )}
    </Tap>
  );
}

const styles = StyleSheet.create({
  line: {
    ...fonts.medium,
    marginLeft: 70,
    marginRight: 15,
    marginBottom: 6,
    fontSize: 12,
    lineHeight: 16,
  },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginHorizontal: 15,
    marginBottom: 12,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  words: { flex: 1, flexShrink: 1 },
  reposter: { ...fonts.semi, fontSize: 13, lineHeight: 18 },
  said: { ...fonts.regular, fontSize: 13, lineHeight: 18 },
  date: { ...fonts.regular, fontSize: 12, lineHeight: 16 },
  delete: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', margin: -8 },
});

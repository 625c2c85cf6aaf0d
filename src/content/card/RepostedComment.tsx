import { StyleSheet } from 'react-native';
import { getMediaURL } from '../../app/net/medias';
import { pushScreen } from '../../app/navigation';
import { useContent } from '../../app/store/contents';
import type { CommentRepost } from '../../app/store/records';
import { Avatar } from '../../app/ui/Avatar';
import { Face } from '../../app/ui/Face';
import { Box, Ground, Tap, Words } from '../../app/ui/Light';
import { LinkedText } from '../../app/ui/LinkedText';
import { Photo } from '../../app/ui/Photo';
import { showPictures } from '../../app/ui/pictureViewer';
import { fonts } from '../../app/ui/Text';
import { useColors } from '../../app/ui/theme';
import { useTexts } from '../../app/ui/texts';
import { openContentOptions } from '../options/openOptions';
import type { PlaceOfCard } from './Content';
import { cardStyles } from './styles';
import { Card } from './texts';

/** A comment worth showing on, and what the one who shows it says. */
export function RepostedComment({
  item: given,
  fullscreen,
  noBorder,
}: PlaceOfCard & { item: CommentRepost }) {
  const item = useContent(given);
  const colors = useColors();
  const { commentReposted, photo } = useTexts(Card);
  const openAuthor = () => pushScreen('Profile', { id: item.id_user_comment });
  const picture = item.file && getMediaURL('contents/comments/comments_media/', item.file);
  const text = { color: colors.contentText };

  return (
    <Ground
      onPress={
        fullscreen
          ? undefined
          : () =>
              pushScreen('windowContent', {
                id: item.id_content,
                type: item.type_content,
                IDToShow: item.id_comment,
              })
      }
      onHold={() => openContentOptions(item)}
      style={[
        cardStyles.card,
        styles.card,
        { backgroundColor: colors.backgroundContent, borderColor: colors.borderColor },
        fullscreen || noBorder ? cardStyles.bare : { boxShadow: colors.cardShadow },
      ]}
    >
      <Box style={styles.row}>
        <Face picture={item.profileImgUserRepost} size={49} />
        <Box style={styles.column}>
          <Names
            name={item.nameUserRepost}
            username={item.pseudoUserRepost}
            date={item.date}
            color={colors.secondTextColor}
          />
          <LinkedText
            text={item.message}
            identified=""
            linkColor={colors.link}
            style={[styles.text, text]}
          />
        </Box>
      </Box>
      <Words style={[styles.label, { color: colors.date }]}>{commentReposted}</Words>
      <Box style={[styles.comment, { borderColor: colors.borderColor }]}>
        <Avatar
          user={item}
          id={item.id_user_comment}
          size={33}
          online={item.userStatus}
          onPress={openAuthor}
        />
        <Box style={styles.column}>
          <Names
            name={item.nom}
            username={item.pseudo}
            date={item.datepoll}
            color={item.name_color ?? colors.secondTextColor}
            onPress={openAuthor}
          />
          {item.comment.trim() !== '' && (
            <LinkedText
              text={item.comment}
              identified={item.identified}
              linkColor={colors.link}
              style={[styles.text, text]}
            />
          )}
          {picture && (
            <Tap label={photo} style={styles.picture} onPress={() => showPictures([picture])}>
              <Photo source={picture} style={styles.photo} />
            </Tap>
          )}
        </Box>
      </Box>
    </Ground>
  );
}

interface NamesProps {
  name: string;
  username: string;
  date: string;
  color: string;
  onPress?: () => void;
}

function Names({ name, username, date, color, onPress }: NamesProps) {
  const colors = useColors();
  return (
    <Box style={styles.names}>
      <Words lines={1} style={[styles.name, { color }]} onPress={onPress}>
        {name || username}
      </Words>
      <Words lines={1} style={[styles.username, { color: colors.quiet }]}>
        @{username}
      </Words>
      <Words style={[styles.date, { color: colors.date }]}>{date}</Words>
    </Box>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: 10, paddingBottom: 14 },
  row: { flexDirection: 'row', gap: 10 },
  column: { flex: 1, flexShrink: 1 },
  names: { flexDirection: 'row', alignItems: 'center', gap: 5, height: 20 },
  name: { ...fonts.bold, fontSize: 15, lineHeight: 20, maxWidth: 140 },
  username: { ...fonts.regular, fontSize: 13, lineHeight: 20, flexShrink: 1 },
  date: { ...fonts.regular, fontSize: 12, lineHeight: 20, flexShrink: 0 },
  text: { ...fonts.regular, marginTop: 2, fontSize: 15, lineHeight: 20 },
  label: { ...fonts.medium, marginTop: 12, marginBottom: 6, marginLeft: 60, fontSize: 12 },
  comment: {
    flexDirection: 'row',
    gap: 10,
    marginLeft: 60,
    padding: 12,
    borderWidth: 1,
    borderRadius: 15,
  },
  picture: { height: 120, marginTop: 8, borderRadius: 10, overflow: 'hidden' },
  photo: { width: '100%', height: '100%' },
});

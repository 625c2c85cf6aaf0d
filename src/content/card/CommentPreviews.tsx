import { StyleSheet } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { useTogether } from '../../shared/state/apart';
import type { CommentPreview } from '../../shared/state/records';
import { Face } from '../../shared/ui/Face';
import { Box, Ground, Tap, Words } from '../../shared/ui/Light';
import { fonts, sizes } from '../../shared/ui/Text';
import { nameInk } from '../../shared/ui/legible';
import { useWordsNow } from './commentWords';
import type { PartProps, Published } from './PostedCard';
import { cardLook } from './styles';

/** Comments that made the content worth showing. */
export function CommentPreviews({ item, colors }: PartProps<Published>) {
  const look = cardLook(colors);
  const comments = useTogether(useWordsNow(item.typeContent, item.comments));
  const openComment = (comment: CommentPreview) =>
    pushScreen('windowContent', { type: item.typeContent, id: item.id, IDToShow: comment.id });

  const openAuthor = ({ id_user: id }: CommentPreview) => pushScreen('Profile', { id });

  if (comments.length === 0) return null;
  return (
    <Box style={[styles.list, { borderColor: colors.borderColor }]}>
      {comments.map((comment) => (
        <Ground key={comment.id} style={styles.comment} onPress={() => openComment(comment)}>
          <Tap label={comment.pseudo} slop={9} onPress={() => openAuthor(comment)}>
            <Face picture={comment.profile_img} size={25} />
          </Tap>
          <Box style={styles.words}>
            <Words
              lines={1}
              style={[styles.name, { color: nameInk(comment.name_color, colors) }]}
              onPress={() => openAuthor(comment)}
            >
              {comment.nom || comment.pseudo}
              <Words within style={look.username}>
                {`  @${comment.pseudo}`}
              </Words>
            </Words>
            <Words lines={3} style={look.small}>
              {comment.comment}
            </Words>
          </Box>
        </Ground>
      ))}
    </Box>
  );
}

const styles = StyleSheet.create({
  list: { marginLeft: 70, marginRight: 15, paddingVertical: 8, gap: 8, borderTopWidth: 1 },
  comment: { flexDirection: 'row', gap: 8 },
  words: { flex: 1 },
  name: { ...sizes.username, ...fonts.semi, alignSelf: 'flex-start', maxWidth: '100%' },
});

import { StyleSheet } from 'react-native';
import { pushScreen } from '../../app/navigation';
import { Face } from '../../app/ui/Face';
import { Box, Tap, Words } from '../../app/ui/Light';
import { fonts } from '../../app/ui/Text';
import type { BodyProps, Published } from './PostedCard';

/** Comments that made the content worth showing. */
export function CommentPreviews({ item, colors }: BodyProps<Published>) {
  return (
    <Box style={[styles.list, { borderTopColor: colors.borderColor }]}>
      {item.comments.map((comment) => (
        <Tap
          key={comment.id}
          style={styles.comment}
          onPress={() =>
            pushScreen('windowContent', {
              type: item.typeContent,
              id: item.id,
              IDToShow: comment.id,
            })
          }
        >
          <Face picture={comment.profile_img} size={25} />
          <Box style={styles.words}>
            <Words
              lines={1}
              style={[styles.name, { color: comment.name_color ?? colors.secondTextColor }]}
              onPress={() => pushScreen('Profile', { id: comment.id_user })}
            >
              {comment.nom}{' '}
              <Words within style={[styles.username, { color: colors.quiet }]}>
                @{comment.pseudo}
              </Words>
            </Words>
            <Words lines={3} style={[styles.text, { color: colors.quiet }]}>
              {comment.comment}
            </Words>
          </Box>
        </Tap>
      ))}
    </Box>
  );
}

const styles = StyleSheet.create({
  list: { marginLeft: 70, marginRight: 15, paddingVertical: 8, gap: 8, borderTopWidth: 1 },
  comment: { flexDirection: 'row', gap: 8 },
  words: { flex: 1, flexShrink: 1 },
  name: { ...fonts.semi, fontSize: 13, lineHeight: 18 },
  username: { ...fonts.regular, fontSize: 12 },
  text: { ...fonts.regular, fontSize: 13, lineHeight: 18 },
});

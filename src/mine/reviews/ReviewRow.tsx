import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { Face } from '../../shared/ui/Face';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { TouchHighlight } from '../../shared/ui/Touchable';
import { useColors } from '../../shared/ui/theme';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { Mark } from './Mark';
import type { Review } from './records';
import * as texts from './texts';

interface ReviewRowProps {
  review: Review;
  /** What can be done about it. */
  children?: ReactNode;
}

/** Who thinks what of the member. */
export function ReviewRow({ review, children }: ReviewRowProps) {
  const words = useTexts(texts.ProfileReview);
  const { anonymous } = useTexts(Main);
  const colors = useColors();
  const { id_user, nom, pseudo, name_color, profile_img, date, note, comment } = review;
  const isHidden = review.anonymous;

  return (
    <TouchHighlight
      accessibilityLabel={isHidden ? words.reviewAnonynmous : pseudo}
      disabled={isHidden}
      role={isHidden ? 'none' : 'button'}
      onPress={() => pushScreen('Profile', { id: id_user })}
      style={[styles.row, { borderBottomColor: colors.borderColor }]}
    >
      {isHidden ? (
        <Picture name="userHidden" size={44} />
      ) : (
        <Face picture={profile_img} size={44} />
      )}
      <View style={styles.body}>
        <View style={styles.head}>
          <View style={styles.names}>
            <Text
              size="name"
              numberOfLines={1}
              style={!isHidden && name_color !== null && { color: name_color }}
            >
              {nom || pseudo || words.reviewAnonynmous}
            </Text>
            <Text size="username" color="quiet" numberOfLines={1}>{`@${pseudo || anonymous}`}</Text>
          </View>
          <View style={styles.right}>
            <Text size="date" color="quiet">
              {date}
            </Text>
            <Mark note={note} />
          </View>
        </View>
        {comment !== '' && <Text style={styles.comment}>{comment}</Text>}
        {children}
      </View>
    </TouchHighlight>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 10,
    paddingHorizontal: 16,
    paddingVertical: 14,
    borderBottomWidth: 1,
  },
  body: { flex: 1 },
  head: { flexDirection: 'row', gap: 8 },
  names: { flex: 1, paddingTop: 2 },
  right: { alignItems: 'flex-end', gap: 3 },
  comment: { marginTop: 4 },
});

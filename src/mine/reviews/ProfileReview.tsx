/*
 * Shows a member's average and reviews, and is where one starts, edits or removes a review. The
 * member and the reviews arrive in one answer, and the header and the list are both drawn from it.
 * Writing happens on another screen, which gets reviews.change to put its result into this answer;
 * a removal asks the service again instead. What a row offers depends on who wrote the review,
 * whether it was edited and whether the reader is staff.
 */
import { StyleSheet, View } from 'react-native';
import { useLoaded } from '../../shared/ask/useLoaded';
import { useRequest } from '../../shared/ask/useRequest';
import { PagedList } from '../../shared/lists/PagedList';
import { wholeList } from '../../shared/lists/wholeList';
import { isMe } from '../../shared/net/session';
import type { ScreenProps } from '../../shared/open/names';
import { openSheet } from '../../shared/open/openSheet';
import { useStore } from '../../shared/state/store';
import { Button } from '../../shared/ui/Button';
import { inRow } from '../../shared/ui/inRow';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { Touchable } from '../../shared/ui/Touchable';
import { useColors } from '../../shared/ui/theme';
import { Main } from '../../shared/words/common';
import { counted } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { Average } from './Average';
import type { Review } from './records';
import { reviewsOf } from './records';
import { ReviewRow } from './ReviewRow';
import * as texts from './texts';

/** What others think of a member, and what one thinks oneself. */
export default function ProfileReview({ route, navigation }: ScreenProps<'ProfileReview'>) {
  const words = useTexts(texts.ProfileReview);
  const language = useLanguage();
  const main = useTexts(Main);
  const colors = useColors();
  const { idUser } = route.params;
  // Decides two things below: the removal link on the rows and the everybody flag of the list.
  const isStaff = useStore((state) => state.profileUpdate.userStatus > 0);
  // The request is described by reviewsOf, which the writing screen also uses to look for a review
  // it has sent.
  const reviews = useLoaded({ of: idUser, ...reviewsOf(idUser) });
  const { data } = reviews;

  const [remove] = useRequest(({ id }: Review) => ({
    path: '/app/users/profileReviewActions.php',
    fields: { idReviewToDelete: id },
    unread: true,
    // Refreshed as a whole, because the average, the count and isAlreadyNoted come with the list
    // and change when a review goes.
    onDone() {
      showToast(words.noteDeleted);
      reviews.refresh();
    },
  }));

  // Without own it starts a new review, with own it edits that one. It does nothing until the
  // answer is there, since the name and picture for the next screen's header come from it.
  const write = (own?: Review) => {
    if (!data) return;
    const { pseudo, profile_img } = data.member;
    navigation.push('ProfileReviewWrite', {
      about: { id: idUser, pseudo, profile_img },
      own,
      onSent: reviews.change,
    });
  };

  const who = isMe(idUser) ? words.youHavent : `${data?.member.pseudo} ${words.havent}`;
  // The invitation to rate is kept from one's own profile and from those who have already given a
  // mark. The row of links is drawn when at least one of its three links applies, so a plain
  // review gets no empty line below it.
  return (
    <View style={[styles.page, { backgroundColor: colors.backgroundColor }]}>
      <PagedList
        list={wholeList(data?.reviews ?? [], reviews)}
        header={
          data && (
            <>
              <Average member={data.member} />
              {!isMe(idUser) && !data.member.isAlreadyNoted && (
                <View style={[styles.rate, { borderBottomColor: colors.borderColor }]}>
                  <Text color="quiet" style={styles.words}>
                    {words.noteDesc}
                  </Text>
                  <Button label={words.note} onPress={() => write()} />
                </View>
              )}
            </>
          )
        }
        empty={{ icon: 'star-outline', sticker: '💬', title: who, text: words.empty }}
        // What is said of oneself is read whoever has said it: the average counts it.
        everybody={isStaff || isMe(idUser)}
      >
        {(review) => (
          <ReviewRow review={review}>
            {(review.edited > 0 || isMe(review.id_user) || isStaff) && (
              <View style={styles.links}>
                {isMe(review.id_user) && <Link label={main.edit} onPress={() => write(review)} />}
                {review.edited > 0 && (
                  <Link
                    label={`${words.edited} ${counted(review.edited, main.times, language)}`}
                    onPress={() =>
                      openSheet('modalShowHistoryProfileReview', { review, about: idUser })
                    }
                  />
                )}
                {isStaff && (
                  <Link danger label="Supprimer (admin)" onPress={() => void remove(review)} />
                )}
              </View>
            )}
          </ReviewRow>
        )}
      </PagedList>
    </View>
  );
}

interface LinkProps {
  label: string;
  /**
   * Set for the removal, which then stands out from the quiet links beside it.
   */
  danger?: boolean;
  onPress: () => void;
}

/**
 * The link is at least 36 points high, and the 4 added above and below bring the area that takes a
 * press to 44.
 */
function Link({ label, danger, onPress }: LinkProps) {
  return (
    <Touchable hitSlop={{ top: 4, bottom: 4 }} onPress={onPress} style={styles.link}>
      <Text size="username" weight="semi" color={danger ? 'danger' : 'quiet'} style={styles.line}>
        {label}
      </Text>
    </Touchable>
  );
}

/**
 * Links that do not fit on one line wrap, and columnGap then parts them sideways without adding
 * height between the lines.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  rate: { ...inRow(16), paddingHorizontal: 16, paddingVertical: 12, borderBottomWidth: 1 },
  words: { flex: 1 },
  links: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, marginBottom: -8 },
  link: { minHeight: 36, justifyContent: 'center' },
  line: { textDecorationLine: 'underline' },
});

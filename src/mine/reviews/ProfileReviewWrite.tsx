/*
 * Lets one give a member a mark from 1 to 10 with a comment, or change the review already given,
 * which arrives as own. Mark, comment and anonymity are kept as unsent drafts under the member's
 * id until the sending succeeds. Publishing goes through trade, with a price when the review is
 * anonymous. On success the drafts are forgotten, a review is put together from what was typed and
 * what came back, and onSent places it in the list of the screen below before this one is left.
 */
import { StyleSheet, View } from 'react-native';
import { partName } from '../../platform/partName';
import { trade } from '../../shared/ask/trade';
import { useRequest } from '../../shared/ask/useRequest';
import { useDeviceId } from '../../shared/basics/useDeviceId';
import { useUnsent, useUnsentText } from '../../shared/media/unsent';
import { seenIn } from '../../shared/net/requests';
import { isMe, session } from '../../shared/net/session';
import { id, nameText, number, record, text } from '../../shared/net/shapes';
import type { ScreenProps } from '../../shared/open/names';
import { useLeave } from '../../shared/open/useLeaveGuard';
import { useHeader } from '../../shared/stack/useHeader';
import { useStore } from '../../shared/state/store';
import { Button } from '../../shared/ui/Button';
import { CheckRow } from '../../shared/ui/CheckRow';
import { disc } from '../../shared/ui/disc';
import { Face } from '../../shared/ui/Face';
import { Field } from '../../shared/ui/Field';
import { FormScroll } from '../../shared/ui/FormScroll';
import { inRow } from '../../shared/ui/inRow';
import { Orbs } from '../../shared/ui/Orbs';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { colorOf, faceOf, markGround } from './Mark';
import type { Review } from './records';
import { reviewsOf, withReview } from './records';
import * as texts from './texts';

/** What anonymity costs, in Doro. */
const price = 50;
/**
 * Used twice: as the field's own limit, and on the trimmed comment when deciding whether Publish
 * is enabled.
 */
const longest = 500;

/**
 * Gives the new review its id, name and picture, and the member's count and average after it.
 */
const Sent = record({
  lastInsertID: id,
  nbReview: number,
  avgReview: number,
  userProfileImg: text,
  nameUser: nameText,
});

/** A mark for a member, and why. What was begun is still there the next time. */
export default function ProfileReviewWrite({ route }: ScreenProps<'ProfileReviewWrite'>) {
  const words = useTexts(texts.ProfileReview);
  const colors = useColors();
  const { about, own, onSent } = route.params;
  const deviceID = useDeviceId();
  const { profile_img, pseudo } = useStore((state) => state.profileUpdate.userInfos);
  // The three drafts carry the member's id in their keys, so a review begun for one member does
  // not turn up under another. When editing, the existing comment and mark are the starting
  // values.
  const [comment, write, forgetComment] = useUnsentText(`review ${about.id}`, own?.comment);
  // 0 means no mark yet, which is why the marks begin at 1 and Publish tests for it.
  const [note, choose, forgetNote] = useUnsent(`mark ${about.id}`, own?.note ?? 0);
  const [hidden, hide, forgetHidden] = useUnsent<boolean>(`anonymous ${about.id}`, false);
  // An edit is never anonymous, even if a draft for the same member still has the box ticked;
  // without this it would be charged for.
  const anonymous = !own && hidden;
  const leave = useLeave();
  // For a new review own is undefined, so the first test is already true and own.comment is not
  // reached; swapping the two would break that. When editing a mark of 8 with 'Kind', typing 'Kind
  // ' changes nothing, while a 9 or another word does.
  const isNew = note !== own?.note || comment.trim() !== own.comment;

  // An edit sends noteModify and leaves anonymous undefined; a new review sends it as 0 or 1. The
  // price is undefined unless the review is anonymous.
  const [send, busy] = useRequest(() =>
    trade({
      price: anonymous ? price : undefined,
      path: '/app/users/profileReviewActions.php',
      fields: {
        action: own ? 'noteModify' : 'note',
        idElseUser: about.id,
        comment,
        note,
        deviceID,
        anonymous: own ? undefined : Number(anonymous),
      },
      shape: Sent,
      arrival: seenIn(reviewsOf(about.id), ({ member, reviews }) => {
        // There is no id to compare yet, so a review is recognised by its author, mark and
        // comment. Both comments are trimmed, so spaces typed at the ends do not hide a match.
        const isIt = (each: Review) =>
          isMe(each.id_user) && each.note === note && each.comment.trim() === comment.trim();
        const sent = reviews.find(isIt);
        // Rebuilds an answer with the fields of Sent out of the member's list: the review gives
        // the id, name and picture, the member the rest. If no review matches, the result is
        // undefined.
        return (
          sent && {
            ...member,
            lastInsertID: sent.id,
            userProfileImg: sent.profile_img,
            nameUser: sent.nom,
          }
        );
      }),
      onDone(sent) {
        // Done on success alone, so a failed sending leaves everything typed in place.
        [forgetComment, forgetNote, forgetHidden].forEach((forget) => forget());
        if (own) showToast(words.edited2);
        // An edit keeps the author's fields from own and counts one more change, so edited goes
        // from 0 to 1 and the link to the history appears. A new anonymous review gets empty
        // names, yet keeps the session's id_user, by which the list knows it as one's own and
        // offers to edit it.
        const review: Review = {
          ...(own ?? {
            anonymous,
            id_user: session.idUserSession,
            profile_img: sent.userProfileImg,
            nom: anonymous ? '' : sent.nameUser,
            pseudo: anonymous ? '' : pseudo,
            name_color: null,
          }),
          id: sent.lastInsertID,
          note,
          comment: comment.trim(),
          date: '1s',
          edited: own ? own.edited + 1 : 0,
        };
        // Passed as a function of the list as it is at that moment, so a list that changed in the
        // meantime is not overwritten with an older copy.
        onSent((now) => withReview(now, review, sent));
        leave();
      },
    }),
  );

  // Publish needs a mark, something changed and at most 500 characters after trimming. A comment
  // is not required: a mark alone can be sent.
  useHeader({
    title: (
      <View style={styles.title}>
        <Face picture={about.profile_img} size={34} />
        <View style={styles.names}>
          <Text size="name" numberOfLines={1}>
            {about.pseudo}
          </Text>
          <Text size="date" color="quiet">
            {own ? words.editNote : words.noteUser}
          </Text>
        </View>
      </View>
    ),
    right: (
      <Button
        small
        label={words.publish}
        busy={busy}
        disabled={!note || !isNew || comment.trim().length > longest}
        onPress={() => void send()}
        style={styles.publish}
      />
    ),
  });

  // The places 0 to 9 stand for the marks 1 to 10. Pressing the chosen mark again sets it back to
  // 0, which brings back the request to select one and disables Publish. Marks, comment and check
  // box are locked while sending, so that what is sent is also what onDone puts in the list. The
  // anonymous choice is offered for new reviews alone.
  return (
    <FormScroll
      style={{ backgroundColor: colors.backgroundColor }}
      contentContainerStyle={styles.page}
    >
      <View style={styles.card}>
        <Orbs />
        {note > 0 ? (
          <>
            <Icon name={faceOf(note)} size={44} color={colorOf(note) as 'white'} />
            <Text size="screen" color={colorOf(note)} style={styles.chosen}>
              {`${note} / 10`}
            </Text>
          </>
        ) : (
          <Text size="heading" center color="white">
            {words.selectNb}
          </Text>
        )}
      </View>
      <View role="radiogroup" aria-label={partName(words.selectNb)} style={styles.marks}>
        {Array.from({ length: 10 }, (_, place) => (
          <MarkButton
            key={place}
            mark={place + 1}
            chosen={note === place + 1}
            disabled={busy}
            onPress={() => choose(note === place + 1 ? 0 : place + 1)}
          />
        ))}
      </View>
      <View style={styles.author}>
        <Face picture={profile_img} size={44} />
        <View style={styles.names}>
          <Text size="name">{pseudo}</Text>
          <Text size="username" color="quiet">
            {words.noteDesc}
          </Text>
        </View>
      </View>
      <Field
        multiline
        label={words.placeholder}
        value={comment}
        atMost={longest}
        editable={!busy}
        onChangeText={write}
      />
      {!own && (
        <CheckRow
          icon={<Icon name="incognito" color="quiet" />}
          label={words.sendAno}
          description={`${price} Doro`}
          checked={anonymous}
          disabled={busy}
          onChange={hide}
        />
      )}
    </FormScroll>
  );
}

interface MarkButtonProps {
  mark: number;
  chosen: boolean;
  disabled: boolean;
  onPress: () => void;
}

/**
 * The chosen mark gets a ring made of two shadows. The first lies on top and covers 3 points in
 * the page's background, so of the 6 points of colour below it the outer 3 show, with a gap in
 * between. Shadows take no room, so the neighbours stay where they are.
 */
function MarkButton({ mark, chosen, disabled, onPress }: MarkButtonProps) {
  const color = colorOf(mark);
  const { backgroundColor } = useColors();
  return (
    <Squeeze
      role="radio"
      aria-checked={chosen}
      disabled={disabled}
      onPress={onPress}
      style={[
        styles.mark,
        { borderColor: color },
        chosen && { boxShadow: `0px 0px 0px 3px ${backgroundColor}, 0px 0px 0px 6px ${color}` },
      ]}
    >
      <Text size="dialog" color={color}>
        {mark}
      </Text>
      {chosen && (
        <View style={[styles.check, { borderColor: backgroundColor }]}>
          <Icon name="check-bold" size={11} color="white" />
        </View>
      )}
    </Squeeze>
  );
}

/**
 * Five marks fit on a row: five times 17% is 85%, which leaves the rest for four gaps of 10, while
 * a sixth would pass 100%. flexGrow then shares out what is left, and the ten marks fill two even
 * rows.
 */
const styles = StyleSheet.create({
  title: inRow(10),
  names: { flex: 1 },
  publish: { marginRight: 12 },
  page: { gap: 16, paddingHorizontal: 16, paddingBottom: 40 },
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    height: 132,
    marginHorizontal: -6,
    borderRadius: 15,
    backgroundColor: markGround,
    overflow: 'hidden',
  },
  chosen: { fontSize: 30, lineHeight: 36 },
  marks: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  mark: {
    flexGrow: 1,
    flexBasis: '17%',
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 15,
    backgroundColor: markGround,
  },
  check: {
    position: 'absolute',
    top: -8,
    right: -8,
    ...disc(22),
    borderWidth: 2,
    backgroundColor: markGround,
  },
  author: inRow(10),
});

import { inRow } from '../../shared/ui/inRow';
import { soundBox } from '../soundBox/sounds';
import { SoundTile } from '../../shared/media/SoundTile';
import { VoiceClip } from '../../shared/media/VoiceClip';
import { pushScreen } from '../../shared/open/navigation';
import { reactions } from '../../shared/basics/reactions';
import { getMediaURL } from '../../shared/net/medias';
import { isMe } from '../../shared/net/session';
import { sendRequest } from '../../shared/ask/useRequest';
import { openSheet } from '../../shared/open/openSheet';
import { crownAction } from '../../shared/people/crownAction';
import { Main } from '../../shared/words/common';
import { Avatar } from '../../shared/ui/Avatar';
import { Box, Ground, Tap, Words } from '../../shared/ui/Light';
import { LinkedText } from '../../shared/ui/LinkedText';
import { Motion } from '../../shared/ui/Motion';
import { Photo } from '../../shared/ui/Photo';
import { showPictures } from '../../shared/media/showPictures';
import { Shortened } from '../../shared/ui/Shortened';
import { Sign } from '../../shared/ui/Sign';
import { fonts, sizes } from '../../shared/ui/Text';
import type { Colors } from '../../shared/ui/theme';
import { useColors } from '../../shared/ui/theme';
import { themed } from '../../shared/ui/themed';
import { counted } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { Names } from '../card/Names';
import type { ChangeComment, Comment } from './comment';
import { isOnItsWay } from './comment';
import { cancelRepost, isReply, react } from './requests';
import { Comments } from './texts';

interface CommentRowProps {
  comment: Comment;
  /** Without it the row only shows: at the head of its replies, and in sheets. */
  change?: ChangeComment;
  onPress?: () => void;
  onHold?: () => void;
  /** In a sheet nothing on it can be touched. */
  preview?: boolean;
}

/** A comment, a reply to one, or an answer under a question. */
export function CommentRow({ comment, change, onPress, onHold, preview }: CommentRowProps) {
  const colors = useColors();
  const look = rowLook(colors);
  const main = useTexts(Main);
  const texts = useTexts(Comments);
  const { anonymous } = comment;
  const sending = isOnItsWay(comment);
  const open = anonymous ? undefined : () => pushScreen('Profile', { id: comment.id_user });

  if (comment.isBanned) {
    // A comment that is hidden leaves; an answer leaves its place.
    return isReply(comment) || comment.typeContent === 'question_received' ? (
      <Box style={look.row}>
        <Words style={look.quiet}>{texts.answersHidden}</Words>
      </Box>
    ) : null;
  }
  const row = (
    <Ground
      onPress={sending ? undefined : onPress}
      onHold={sending ? undefined : onHold}
      style={[
        look.row,
        comment.focused && look.focused,
        preview && look.preview,
        sending && look.sending,
      ]}
    >
      <Avatar
        user={comment}
        id={comment.id_user}
        size={40}
        {...{ anonymous }}
        titlesFirst
        markAction={crownAction(comment)}
        onPress={open}
      />
      <Box style={look.column}>
        <Names
          name={
            anonymous
              ? `${main.anonymous}${isMe(comment.id_user) ? ` (${main.me})` : ''}`
              : comment.nom
          }
          username={anonymous ? undefined : comment.pseudo}
          color={anonymous ? null : comment.name_color}
          date={sending ? texts.sending : comment.date}
          colors={colors}
          onPress={open}
        >
          {comment.pinned && <Sign name="pin" label={texts.pinned} style={look.pin} />}
        </Names>
        {comment.audio && (
          <VoiceClip source={addressOf(comment, 'audio', comment.audio)} style={look.media} />
        )}
        {comment.answer !== '' && (
          <Shortened text={comment.answer} still={preview}>
            {(lines) => (
              <LinkedText
                text={comment.answer}
                identified={comment.identified}
                linkColor={colors.link}
                lines={lines}
                style={look.text}
              />
            )}
          </Shortened>
        )}
        {comment.soundbox_id && <Sound key={comment.id} id={comment.soundbox_id} />}
        {[comment.gif, comment.file && addressOf(comment, 'media', comment.file)].map(
          (picture) =>
            picture && (
              <Tap key={picture} label={texts.picture} onPress={() => showPictures([picture])}>
                <Photo
                  source={picture}
                  fit={picture === comment.gif ? 'contain' : 'cover'}
                  style={look.photo}
                />
              </Tap>
            ),
        )}
        {change &&
          (sending ? (
            <Box style={look.actions} />
          ) : (
            <Actions comment={comment} change={change} colors={colors} onReply={onPress} />
          ))}
      </Box>
    </Ground>
  );
  return sending ? <Motion motion="drop">{row}</Motion> : row;
}

interface ActionsProps {
  comment: Comment;
  change: ChangeComment;
  colors: Colors;
  onReply?: () => void;
}

function Actions({ comment, change, colors, onReply }: ActionsProps) {
  const texts = useTexts(Comments);
  const language = useLanguage();
  const main = useTexts(Main);
  const look = rowLook(colors);
  const { id, liked, nbLikes, nbRepost, nbAnswers, edited, reposted } = comment;
  const reply = isReply(comment);
  // Each stands there once, however many gave it.
  const others = reactions.filter((_, place) => {
    const type = place + 1;
    return type !== liked && (liked || type > 1) && comment.likesTypes.includes(String(type));
  });
  const choose = () => openSheet('modalCommentLike', { comment, change });
  const people = (what: string, title: string) =>
    pushScreen('UserShowContent', { of: id, title, type: `${comment.typeContent}_${what}` });

  return (
    <Box style={look.actions}>
      <Tap
        label={liked ? texts.takeBack : main.react}
        selected={liked > 0}
        style={look.action}
        onPress={() => (liked ? sendRequest(react(comment, 0, change)) : choose())}
        onHold={choose}
      >
        {liked ? (
          <Words style={look.emoji}>{reactions[liked - 1] ?? reactions[0]}</Words>
        ) : (
          <Sign name="heart-outline" style={look.atRest} />
        )}
      </Tap>
      {nbLikes > 0 && (
        <Tap
          label={counted(nbLikes, texts.reactions, language)}
          style={look.count}
          onPress={() =>
            people(
              reply ? 'answer_like' : 'comment_like',
              reply ? texts.answersLiked : texts.commentLikedBy,
            )
          }
        >
          {others.length > 0 && <Words style={look.others}>{others}</Words>}
          <Words style={[look.number, liked > 0 && look.active]}>{nbLikes}</Words>
        </Tap>
      )}
      {!reply && !comment.anonymous && (
        <Tap
          label={main.repost}
          selected={reposted}
          style={look.action}
          onPress={() =>
            reposted
              ? openSheet('modalDeleteRepostComment', { request: cancelRepost(comment, change) })
              : pushScreen('contentCreate', {
                  typeContent: 'repost_comment',
                  contentReposted: { ...comment, comment: comment.answer },
                })
          }
        >
          <Sign name="repeat-variant" style={reposted ? look.active : look.atRest} />
        </Tap>
      )}
      {!reply && (nbRepost > 0 || reposted) && (
        <Tap
          label={counted(nbRepost, texts.reposts, language)}
          style={look.count}
          onPress={() => people('comment_repost', texts.commentRepostedBy)}
        >
          <Words style={[look.number, reposted && look.active]}>{nbRepost}</Words>
        </Tap>
      )}
      {!reply && onReply && (
        <Tap
          label={nbAnswers ? counted(nbAnswers, texts.replies, language) : undefined}
          style={look.action}
          onPress={onReply}
        >
          {nbAnswers > 0 && <Sign name="comment" style={look.active} />}
          <Words style={[look.number, nbAnswers > 0 && look.active]}>
            {nbAnswers || texts.reply}
          </Words>
        </Tap>
      )}
      {edited > 0 && (
        <Words style={look.edited} onPress={() => openSheet('modalShowEditedContent', { comment })}>
          {`${main.edited} ${counted(edited, main.times, language)}`}
        </Words>
      )}
    </Box>
  );
}

function Sound({ id }: { id: string }) {
  const sound = soundBox.useValue().sounds.find((each) => each.id === id);
  return <SoundTile sound={sound} style={soundPlace} />;
}

/** What is still on its way lies on the device. */
function addressOf(comment: Comment, what: 'media' | 'audio', file: string): string {
  if (isOnItsWay(comment)) return file;
  return isReply(comment)
    ? getMediaURL(`contents/replies/answers_${what}/`, file)
    : getMediaURL(`contents/comments/comments_${what}/`, file);
}

const soundPlace = { alignSelf: 'flex-start', marginTop: 8 } as const;

const rowLook = themed((colors) => ({
  // Faces and words stand below those of the content.
  row: { flexDirection: 'row', gap: 15, paddingTop: 16, paddingLeft: 24, paddingRight: 15 },
  preview: { pointerEvents: 'none', paddingTop: 24, paddingBottom: 16 },
  sending: { opacity: 0.6 },
  focused: { backgroundColor: 'rgba(127,0,133,.12)' },
  column: { flex: 1 },
  pin: { fontSize: 14, lineHeight: 20, color: colors.active },
  text: { ...sizes.card, marginTop: 2, color: colors.contentText },
  quiet: { ...sizes.username, color: colors.quiet },
  media: { marginTop: 6 },
  photo: {
    width: '100%',
    height: 180,
    marginTop: 8,
    borderRadius: 10,
    backgroundColor: colors.tint,
  },
  // Drawings begin where the text does; touch areas reach further.
  actions: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    marginVertical: -2,
    marginLeft: -20,
  },
  action: { ...inRow(5), height: 44, paddingLeft: 20, paddingRight: 4 },
  count: { ...inRow(4), minWidth: 44, height: 44, paddingRight: 10 },
  emoji: { ...fonts.regular, fontSize: 18, lineHeight: 24, color: colors.secondTextColor },
  others: { ...fonts.regular, fontSize: 13, lineHeight: 18, color: colors.secondTextColor },
  number: { ...sizes.counter, color: colors.quiet },
  atRest: { color: colors.quiet },
  active: { color: colors.active },
  edited: {
    ...fonts.regular,
    marginLeft: 'auto',
    paddingVertical: 10,
    fontSize: 12,
    lineHeight: 18,
    color: colors.date,
  },
}));

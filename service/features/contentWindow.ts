/*
 * Serves a content opened at full size: reading it with its comments and replies, then writing,
 * editing, pinning, reposting, liking and deleting them. Handlers that write find their target,
 * check what the member may do, change the shared world in place and return undefined, a small
 * record or a refusal. Comments and replies live both in their parent's list and in a map of the
 * world by id, so a removal has to touch both. The notices sent from here carry a comment's or
 * reply's id, which the window accepts back as IDToShow.
 */
import type { Call, Feature } from '../feature';
import { contentGone, notAllowed, refuse, unlessSuspended } from '../feature';
import { keepFile } from '../medias';
import { showComment, showReply } from '../records/comments';
import { showContent } from '../records/contents';
import { publicUser } from '../records/members';
import { findComment, findContent, findReply, mayMeet, mayRead } from '../records/readable';
import { soundOf } from '../records/sounds';
import { atWork } from '../records/view';
import { fileOf } from '../staff/files';
import { newComment, newPost, newReply, wordsOf } from '../world/create';
import { mayMention } from '../world/settings';
import type { Comment, Content, Reply } from '../world/types';

const PAGE = 10;
/**
 * Each kind gives two delete routes, such as `?type=poll_comment` and `?type=poll_reply`. A kind
 * left out of this list has no route here for deleting what stands under it.
 */
const commented = ['poll', 'poll_photos', 'opinion', 'question_received', 'likeornot', 'question'];

/** A content at full size, its comments and their replies. */
export const contentWindow: Feature = {
  members: {
    '/app/contents/showContent.php'(asked) {
      const call = atWork(asked);
      const { fields, member, world } = call;
      const content = findContent(call, fields.text('type'), fields.number('id'));
      if (!content) return null;
      // A visit by staff leaves a trace only if their own file shows `contentSeen`; other members'
      // visits are always counted. The first visit stores times 1, and later ones add to it and
      // renew the date.
      if (!member.staff || fileOf(world, member).shows.contentSeen) {
        const times = (content.views.get(member.id)?.times ?? 0) + 1;
        content.views.set(member.id, { times, last: Date.now() });
      }
      const wanted = fields.number('IDToShow');
      const all = ordered(content, call);
      // The wanted id may be a comment's or a reply's; a reply leads to the comment above it. That
      // comment is then taken out of the list and put first, so it is sent even when it lies far
      // beyond the first page, and never twice. With a focus the answer can hold eleven comments,
      // without one ten.
      const focus = all.find(
        ({ id, replies }) => id === wanted || replies.some((reply) => reply.id === wanted),
      );
      const comments = all.filter((comment) => comment !== focus);
      return [
        {
          ...showContent(content, call),
          ...(content.kind === 'opinion' && { typeContent: 'likeornot' }),
          showAds: 1,
          thread_parent_id: content.parent?.id ?? null,
          dataContentParentThread:
            content.parent && mayRead(content.parent, call)
              ? showContent(content.parent, call)
              : null,
          contentsThread: world.contents
            .filter((next) => next.parent === content && mayRead(next, call))
            .map((next) => showContent(next, call)),
          comments: [...(focus ? [focus] : []), ...comments.slice(0, PAGE)].map((comment) =>
            showComment(comment, content, call, comment === focus),
          ),
        },
      ];
    },

    '/app/contents/showContent.php?getMoreContents'(asked) {
      const call = atWork(asked);
      const { fields } = call;
      const content = findContent(call, fields.text('type'), fields.number('id'));
      const shown = new Set(fields.list('indexAlreadyLoaded'));
      // Pages are cut by what the app says it has, not by an offset, so comments added meanwhile
      // neither shift nor repeat anything. A missing content and an exhausted list both end in
      // null.
      const more = content
        ? ordered(content, call)
            .filter(({ id }) => !shown.has(String(id)))
            .slice(0, PAGE)
        : [];
      return content && more.length
        ? more.map((comment) => showComment(comment, content, call))
        : null;
    },

    '/app/contents/comments/contentCommentAdd.php': unlessSuspended((call) => {
      const { fields, member, world } = call;
      const content = findContent(call, fields.text('typeContent'), fields.number('idContent'));
      if (!content) return contentGone();
      const isQuestion = content.kind === 'question_received';
      // Under a question that isn't open, only the one who asked and the one who received it may
      // write.
      if (isQuestion && !content.isOpen && !isPartOf(content, member.id)) return notAllowed();
      const words = isQuestion ? fields.text('msg') : fields.words('msg');
      const isHidden = fields.flag(isQuestion ? 'anonymous' : 'hidden');
      // Only the author of an anonymous content can stay hidden under it. From anybody else the
      // wish is dropped without a refusal, and the comment is posted under their name.
      const anonymous = isHidden && content.anonymous && content.author === member.id;
      const comment = newComment(world, member.id, words.trim(), anonymous);
      // The medias are checked before the comment joins the world, so a refusal leaves nothing
      // under the content and nobody is told.
      const refusal = addMedias(call, comment, 'comments/comments');
      if (refusal) return refusal;
      world.addComment(content, comment);
      tell(call, content, comment);
      return { statusCode: 1, idContentCreated: comment.id, ...mediasOf(comment) };
    }),

    '/app/contents/comments/contentCommentPin.php'(call) {
      const { fields, member } = call;
      const found = commentIn(call, 'idComment');
      if (!found) return contentGone();
      if (found.under.author !== member.id) return notAllowed();
      found.comment.pinned = fields.flag('action');
      return undefined;
    },

    '/app/contents/comments/contentCommentEdit.php': unlessSuspended((call) =>
      edit(call, commentIn(call, 'idComment')?.comment, call.fields.text('comment')),
    ),
    '/app/contents/replies/answersEdit.php': unlessSuspended((call) =>
      edit(call, replyIn(call, 'idAnswer'), call.fields.text('answer')),
    ),

    '/app/contents/comments/contentCommentLike.php': unlessSuspended((call) => {
      const found = commentIn(call, 'idContent');
      return react(call, found?.comment, found?.under, 'comment');
    }),
    '/app/contents/replies/contentAnswersLike.php': unlessSuspended((call) => {
      const reply = replyIn(call, 'idContent');
      // The content is two steps up: the reply's entry gives its comment, and the comment's entry
      // gives the content. If either step fails, react() receives undefined and answers that the
      // content is gone.
      const comment = reply && call.world.replies.get(reply.id)?.under;
      const content = comment && call.world.comments.get(comment.id)?.under;
      return react(call, reply, content, 'answer');
    }),

    '/app/contents/comments/commentRepost.php': unlessSuspended((call) => {
      const { fields, member, world } = call;
      const found = commentIn(call, 'idComment');
      if (!found) return contentGone();
      const { comment, under } = found;
      // A repost names its author.
      if (comment.anonymous) return notAllowed();
      // A repost is kept twice: as the member's id in `comment.reposts` and as a content of its
      // own. Both change together here. Taking back a repost that doesn't exist does no harm,
      // while sharing a second time is refused.
      const own = world
        .contentsOf('comment_repost')
        .find((repost) => repost.comment === comment && repost.author === member.id);
      if (!fields.flag('status')) {
        comment.reposts.delete(member.id);
        if (own) world.remove(own);
        return undefined;
      }
      if (own)
        return refuse(4, 'Tu as déjà partagé ce commentaire', 'You have already reposted it');
      comment.reposts.add(member.id);
      world.contents.unshift({
        ...newPost(world, 'comment_repost', member.id, fields.text('message').trim()),
        kind: 'comment_repost',
        comment,
        under,
      });
      return undefined;
    }),

    /** Its replies say `status` where everything else says `statusCode`. */
    '/app/contents/replies/AnswersUnderShow.php'(asked) {
      const call = atWork(asked);
      const { fields } = call;
      const found = commentIn(call, 'idContent');
      if (!found) return { status: 0, answers: [] };
      const { comment, under } = found;
      const shown = new Set(fields.list('indexAlreadyLoaded'));
      // Filtered for this member before any page is cut, so replies they may not meet take no
      // place among the ten.
      const open = comment.replies.filter((reply) => mayMeet(reply, under, call));
      // All that follow are told, whatever else is shown already.
      const page = fields.flag('getAllAnswers')
        ? open.filter(({ id }) => id > fields.number('lastReplyID'))
        : open.filter(({ id }) => !shown.has(String(id))).slice(0, PAGE);
      const answers = page.map((reply) => showReply(reply, comment, under, call));
      // Zero means that the end is reached, not that the comment has no replies. With nothing
      // shown yet and no replies the status is 1; with three shown and none left it is 0.
      return { status: Number(answers.length > 0 || !shown.size), answers };
    },

    '/app/contents/replies/AnswersUnderAdd.php': unlessSuspended((call) => {
      const { fields, member, world } = call;
      const found = commentIn(call, 'idAnswer');
      if (!found) return contentGone();
      const { comment, under } = found;
      // A reply can be hidden by the author of an anonymous comment or of an anonymous content,
      // since a named reply would give them away. For others the flag has no effect.
      const isHidden =
        fields.flag('hidden') &&
        [comment, under].some(({ anonymous, author }) => anonymous && author === member.id);
      const reply = newReply(world, member.id, fields.words('answer').trim(), isHidden);
      const refusal = addMedias(call, reply, 'replies/answers');
      if (refusal) return refusal;
      world.addReply(comment, reply);
      // A notice names its sender, so an anonymous reply sends none. It goes to the comment's
      // author, and kinds without a notice type are passed over silently. The target is the
      // reply's id, which showContent.php resolves to the comment above.
      if (!reply.anonymous) {
        const type = under.kind === 'opinion' ? 'opinion_reply' : replyNotice[under.kind];
        const extra = reply.text;
        if (type) {
          const { author: to } = comment;
          world.notify({ to, from: member.id, type, about: under, target: reply.id, extra });
        }
      }
      return { statusCode: 1, idAnswerCreated: reply.id, ...mediasOf(reply) };
    }),

    ...Object.fromEntries(
      commented.map((kind) => [
        `/app/contents/contentDelete.php?type=${kind}_comment`,
        removeComment,
      ]),
    ),
    ...Object.fromEntries(
      commented.map((kind) => [`/app/contents/contentDelete.php?type=${kind}_reply`, removeReply]),
    ),

    /** Members to mention; the text comes with its "@", and sometimes with the sign before it. */
    '/app/utils/searchShow.php?searchUserIdentification'(call) {
      const { fields, world, member } = call;
      const searchedText = fields.text('searchText');
      const wanted = searchedText.replace(/^.?@/, '').trim().toLowerCase();
      const users = [...world.members.values()]
        .filter((other) => other !== member && !world.areApart(member, other.id))
        .filter(({ pseudo }) => pseudo.toLowerCase().includes(wanted))
        .slice(0, 10);
      // Members who can't be mentioned are still listed, with `isMentionnable` at 0. A private
      // member can be mentioned only if they follow the asker, and mayMention() has to agree as
      // well.
      return {
        statusCode: 1,
        searchedText,
        users: users.map((user) => ({
          ...publicUser(user, call),
          pseudoUser: user.pseudo,
          profileImg: user.picture,
          isMentionnable: Number(
            (!user.isPrivate || user.follows.has(member.id)) &&
              mayMention(world, member.id, user.id),
          ),
        })),
      };
    },
  },
};

const replyNotice: Partial<Record<string, string>> = {
  poll: 'comment_reply',
  poll_photos: 'comment_reply_poll_photos',
};

const commentIn = (call: Call, field: string) => findComment(call, call.fields.number(field));
const replyIn = (call: Call, field: string) => findReply(call, call.fields.number(field));

/** Under a question like a talk; elsewhere the pinned first, then the latest. */
function ordered(content: Content, call: Call): Comment[] {
  // filter() makes a new array, which matters because reverse() and sort() below work in place and
  // would otherwise reorder the content's own comments.
  const shown = content.comments.filter((comment) => mayMeet(comment, content, call));
  if (content.kind === 'question_received') return shown;
  // The sort is stable, so the latest-first order survives within the pinned and the others.
  // Stored as 1, 2 (pinned), 3, the comments are reversed to 3, 2, 1 and come out as 2, 3, 1.
  return shown.reverse().sort((one, other) => Number(other.pinned) - Number(one.pinned));
}

const isPartOf = (content: Content, id: number) =>
  content.author === id || (content.kind === 'question_received' && content.receiver === id);

/**
 * Fills the item in place and returns a refusal, or undefined when all is well. Callers must run
 * it before adding the item to the world, and must pass the refusal on.
 */
function addMedias(call: Call, item: Reply, folder: string) {
  const { fields, files, world } = call;
  item.file = keepFile(world, files.media, `contents/${folder}_media`);
  item.audio = keepFile(world, files.audio, `contents/${folder}_audio`);
  item.gif = /^https?:\/\//.test(fields.text('gif')) ? fields.text('gif') : null;
  const sound = fields.number('soundbox_id');
  item.sound = soundOf(call.member, sound)?.id ?? null;
  // A sound number of 0 counts as none asked for; any other number must be found by soundOf() for
  // this member.
  if (sound && !item.sound) return refuse(5, 'Tu n’as pas ce son', 'You don’t have this sound');
  // A file that was sent but not kept is refused, even if there is text: otherwise the item would
  // appear without its media.
  if ((files.media && !item.file) || (files.audio && !item.audio)) {
    return refuse(5, 'Ce fichier ne peut pas être lu', 'This file can’t be read');
  }
  // Emptiness is judged last, once the medias are in place, so a picture or a voice alone is
  // enough.
  return isEmpty(item) ? nothingWritten() : undefined;
}

const isEmpty = ({ text, file, audio, gif, sound }: Reply) =>
  !text && !file && !audio && !gif && !sound;
const nothingWritten = () => refuse(3, 'Écris quelque chose', 'Write something');

const mediasOf = ({ file, audio, mentions }: Reply) => ({
  mediaUri: file,
  vocalUri: audio,
  identified: mentions.length ? mentions.join(',') : 0,
});

/** The author of the content, and whoever is named. */
function tell({ world, member }: Call, content: Content, comment: Comment): void {
  // The notice would carry the writer's id in `from`.
  if (comment.anonymous) return;
  const { kind } = content;
  const about = { from: member.id, about: content, target: comment.id, extra: comment.text };
  // Here the receiver alone is told; members named in the comment get no notice of their own.
  if (kind === 'question_received') {
    world.notify({ ...about, to: content.receiver, type: 'question_received_answer' });
    return;
  }
  // The type is built from the kind: a poll gives `comment_poll`, and `comment_poll_identify` for
  // those named. The content's author, if named too, gets only the first.
  const type = kind === 'opinion' ? 'opinion_comment' : `comment_${kind}`;
  world.notify({ ...about, to: content.author, type });
  for (const named of comment.mentions) {
    if (named !== content.author) world.notify({ ...about, to: named, type: `${type}_identify` });
  }
}

function edit(call: Call, item: Reply | undefined, text: string) {
  if (!item) return contentGone();
  if (item.author !== call.member.id) return notAllowed();
  // The new words go into a copy first, so an edit that would leave nothing is refused before the
  // item changes. The copy keeps the medias, so the text under a picture may be emptied.
  const next = { ...item, ...wordsOf(call.world, item.author, text.trim(), item.anonymous) };
  if (isEmpty(next)) return nothingWritten();
  // The old text must be saved before the assignment below overwrites it. The latest edit stands
  // first.
  item.edits.unshift({ text: item.text, date: Date.now() });
  Object.assign(item, { text: next.text, mentions: next.mentions });
  return undefined;
}

function react(
  { fields, member, world }: Call,
  item: Reply | undefined,
  about: Content | undefined,
  what: 'comment' | 'answer',
) {
  if (!item || !about) return contentGone();
  const reaction = fields.number('react');
  // Taking a reaction back comes before the range check, so its number doesn't matter then.
  if (!fields.flag('action')) {
    item.reactions.delete(member.id);
    return undefined;
  }
  // Written as a negated range so that NaN is refused too; `reaction < 1 || reaction > 9` would
  // let it through.
  if (!(reaction >= 1 && reaction <= 9)) {
    return refuse(3, 'Cette réaction n’existe pas', 'There is no such reaction');
  }
  // Has to be read before set(). Changing a reaction from 2 to 5 replaces it without a second
  // notice.
  const isNew = !item.reactions.has(member.id);
  item.reactions.set(member.id, reaction);
  if (isNew && liked.includes(about.kind)) {
    const { author: to, id: target, text: extra } = item;
    const type = `${about.kind}_${what}_like`;
    world.notify({ to, from: member.id, type, about, target, extra });
  }
  return undefined;
}

/** Where the authors of comments hear who likes them. */
const liked = ['poll', 'poll_photos', 'opinion'];

function removeComment({ fields, member, world }: Call) {
  const found = world.comments.get(fields.number('idContent'));
  if (!found) return contentGone();
  const { comment, under } = found;
  // The host of a question is the one who received it, not the one who asked. The host, the
  // comment's author and staff may remove it.
  const isHost = under.kind === 'question_received' ? under.receiver : under.author;
  if (![comment.author, isHost].includes(member.id) && !member.staff) return notAllowed();
  under.comments = under.comments.filter((other) => other !== comment);
  world.comments.delete(comment.id);
  // Reposts hold the comment itself and would go on showing it after its removal.
  for (const repost of world.contentsOf('comment_repost')) {
    if (repost.comment === comment) world.remove(repost);
  }
  return undefined;
}

function removeReply({ fields, member, world }: Call) {
  const found = world.replies.get(fields.number('idContent'));
  if (!found) return contentGone();
  const { reply, under } = found;
  // Here the say belongs to the reply's author, the author of the comment above it, and staff; the
  // content's author has none as such.
  if (![reply.author, under.author].includes(member.id) && !member.staff) return notAllowed();
  under.replies = under.replies.filter((other) => other !== reply);
  world.replies.delete(reply.id);
  return undefined;
}

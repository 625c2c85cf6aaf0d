import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../../app/navigation';
import { isMe, session } from '../../app/net/session';
import { openSheet } from '../../app/sheets/openSheet';
import { keepContents, useContent } from '../../app/store/contents';
import { sameId } from '../../app/store/ids';
import type { DataContent } from '../../app/store/records';
import { dispatch, useStore } from '../../app/store/store';
import { KeyboardSpace } from '../../app/ui/KeyboardSpace';
import { PagedList } from '../../app/ui/lists/PagedList';
import type { PagedRows } from '../../app/ui/lists/usePagedList';
import { usePagedList } from '../../app/ui/lists/usePagedList';
import { Pager } from '../../app/ui/Pager';
import { RoundButton } from '../../app/ui/RoundButton';
import { Text } from '../../app/ui/Text';
import { showToast } from '../../app/ui/Toast';
import { useColors } from '../../app/ui/theme';
import { useTexts } from '../../app/ui/texts';
import { vibrate } from '../../platform/haptics';
import { ContentSkeleton } from '../ContentSkeleton';
import type { Comment } from './comment';
import { ownComment, rightsOnComment } from './comment';
import { CommentRow } from './CommentRow';
import { Heading } from './Heading';
import type { Loaded, Surroundings } from './page';
import { FirstPage, NextPage } from './page';
import { QuestionStrip } from './QuestionStrip';
import { replaced } from './replaced';
import { Suggested } from './Suggested';
import { WindowContent } from './texts';
import { WritingBar } from './WritingBar';

/** One content at full size, what is said about it, and a swipe away what is like it. */
export default function Window({ route, navigation }: ScreenProps<'windowContent'>) {
  const { IDToShow = 0, isAnswerUnder, ...params } = route.params;
  const type = params.type === 'likeornot' ? 'opinion' : params.type;
  const id = String(params.id);
  const texts = useTexts(WindowContent);
  const [shown, setShown] = useState<Loaded['page']>(null);
  const [page, setPage] = useState(0);
  const repliesOpened = useRef(false);

  const comments = usePagedList<Comment, Loaded>({
    page: ({ first, offset, shown: rows }) => ({
      path: '/app/contents/showContent.php',
      fields: first
        ? { type, id, limitNBComment: 0, IDToShow }
        : {
            type,
            id,
            limitNBComment: offset,
            indexAlreadyLoaded: rows.map((row) => row.id),
            getMoreContents: 1,
          },
      shape: first ? FirstPage : NextPage,
      bare: true,
    }),
    rows(loaded, first) {
      if (first) arrive(loaded);
      return loaded.comments;
    },
    step: 10,
    onFirstFailure(error) {
      showToast(error);
      navigation.goBack();
    },
  });

  function arrive({ page: next, comments: rows }: Loaded) {
    if (!next) {
      showToast(texts.contentNotLoaded);
      return navigation.goBack();
    }
    const { content, about } = next;
    keepContents([content, ...about.contentsThread]);
    setShown(next);
    if (Number(isAnswerUnder) !== 1 || repliesOpened.current) return;
    repliesOpened.current = true;
    const [wanted, ...more] = rows.filter(({ focused }) => focused);
    if (wanted && !more.length) openReplies(wanted, content);
    else showToast(texts.conversationHidden);
  }

  function openReplies(comment: Comment, content: DataContent) {
    navigation.push('windowAnswersUnder', {
      selectedAnswer: comment,
      dataContentParent: {
        anonymous: 'anonymous' in content && content.anonymous,
        id_user: authorOf(content),
      },
      onCount: (change) =>
        comments.change((rows) =>
          replaced(rows, comment.id, (now) => ({ ...now, nbAnswers: now.nbAnswers + change })),
        ),
    });
  }

  useReload(id, comments.refresh);
  useReposted(comments);

  const content = shown?.content;
  const mine = content !== undefined && isMe(authorOf(content));
  const promotable =
    mine &&
    content.typeContent !== 'question_received' &&
    !('private' in content && content.private);
  useLayoutEffect(() => {
    navigation.setOptions({
      title: page ? `${texts.content} - ${texts.explore}` : texts.content,
      headerRight: () => {
        if (page || !content) return null;
        if (promotable) {
          return (
            <RoundButton
              icon="bullhorn-outline"
              label={texts.promote}
              onPress={() => navigation.push('PromoteContent', { item: content })}
            />
          );
        }
        if (content.typeContent !== 'poll') return null;
        return (
          <RoundButton
            icon="compass-rose"
            label={texts.explore}
            onPress={() => navigation.push('PollsExplore')}
          />
        );
      },
    });
  }, [navigation, texts, page, content, promotable]);

  if (!shown) {
    return (
      <View aria-busy>
        <ContentSkeleton />
        <ContentSkeleton />
      </View>
    );
  }
  const { about } = shown;
  const first = (
    <Conversation
      key="content"
      content={shown.content}
      about={about}
      comments={comments}
      onReplies={(comment) => openReplies(comment, shown.content)}
      onMore={() => setPage(1)}
    />
  );
  if (!about.hashtags.length) return first;
  return (
    <Pager page={page} onChange={setPage}>
      {first}
      <Suggested key="suggested" content={shown.content} />
    </Pager>
  );
}

interface ConversationProps {
  content: DataContent;
  about: Surroundings;
  comments: PagedRows<Comment>;
  onReplies: (comment: Comment) => void;
  onMore: () => void;
}

function Conversation({ content: given, about, comments, onReplies, onMore }: ConversationProps) {
  const content = useContent(given);
  const texts = useTexts(WindowContent);
  const list = useRef<FlashListRef<Comment>>(null);
  const [isOpen, setOpen] = useState(about.participation_status);
  const question = content.typeContent === 'question_received' ? content : null;
  const isHidden = 'anonymous' in content && content.anonymous && isMe(authorOf(content));
  const place = { idContent: content.id, typeContent: content.typeContent };
  const mayWrite = question
    ? isOpen || isMe(question.id_user) || isMe(question.id_else_user)
    : !about.isUserAnswered;

  function changeCount(change: number) {
    const nbComments = ('nbComments' in content ? content.nbComments : 0) + change;
    keepContents([{ ...content, nbComments: Math.max(0, nbComments) } as DataContent]);
  }

  function openOptions(comment: Comment) {
    vibrate(1);
    openSheet('modalOptionsComment', {
      comment,
      rights: rightsOnComment(
        comment,
        { ...content, id_user: authorOf(content) },
        session.idUserSession,
      ),
      change: changeOf(comments, comment.id),
      onGone() {
        comments.change((rows) => rows.filter(({ id }) => id !== comment.id));
        changeCount(-1);
      },
      onPin: (pinned) =>
        comments.change((rows) => [
          { ...comment, pinned },
          ...rows.filter(({ id }) => id !== comment.id),
        ]),
    });
  }

  return (
    <KeyboardSpace style={styles.page}>
      {question && (
        <QuestionStrip question={question} about={about} isOpen={isOpen} onOpen={setOpen} />
      )}
      <PagedList
        ref={list}
        list={{
          ...comments,
          // A short conversation came whole.
          more: () => about.nbComments >= 10 && comments.more(),
        }}
        threshold={0.5}
        empty={<Quiet />}
        header={<Heading content={content} about={about} onMore={onMore} />}
      >
        {(comment) => (
          <CommentRow
            comment={comment}
            change={question ? undefined : changeOf(comments, comment.id)}
            onPress={() => (question ? openOptions(comment) : onReplies(comment))}
            onHold={() => openOptions(comment)}
          />
        )}
      </PagedList>
      {mayWrite && (
        <WritingBar
          label={question ? texts.answerContentAno : texts.commentPH}
          notice={isHidden ? (question ? texts.answerAno2 : texts.willAno) : null}
          wordsOnly={question !== null}
          request={(msg) => ({
            path: '/app/contents/comments/contentCommentAdd.php',
            fields: {
              ...place,
              msg,
              ...(question ? { anonymous: isHidden } : { hidden: isHidden ? 'yes' : 'no' }),
            },
          })}
          onPosted={(written, posted) => {
            const comment = ownComment(written, posted, { ...place, anonymous: isHidden });
            comments.change((rows) => (question ? [...rows, comment] : [comment, ...rows]));
            changeCount(1);
            setTimeout(
              () =>
                void list.current?.scrollToItem({
                  item: comment,
                  animated: true,
                  viewPosition: 0.4,
                }),
              100,
            );
          }}
        />
      )}
    </KeyboardSpace>
  );
}

function Quiet() {
  const texts = useTexts(WindowContent);
  const colors = useColors();
  return (
    <View style={styles.quiet}>
      <Text size="name" weight="bold" center>
        {texts.noComments}
      </Text>
      <Text center style={{ color: colors.quiet }}>
        {texts.beFirst}
      </Text>
    </View>
  );
}

/** The content was edited, reposted or continued: its page loads anew. */
function useReload(id: string, refresh: () => void): void {
  const wanted = useStore(({ contentsReducer }) =>
    sameId(contentsReducer.contentReloadID ?? '', id),
  );
  const reload = useEffectEvent(() => {
    dispatch({ type: 'SET_RELOAD_CONTENT', value: null });
    refresh();
  });
  useEffect(() => {
    if (wanted) reload();
  }, [wanted]);
}

/** A comment that the member has just shown on. */
function useReposted(comments: PagedRows<Comment>): void {
  const id = useStore((state) => state.contentsReducer.newRepostedItem);
  const mark = useEffectEvent((reposted: string) => {
    if (!comments.rows.some((row) => row.id === reposted)) return;
    dispatch({ type: 'SET_NEW_ITEM_REPOSTED', value: null });
    comments.change((rows) =>
      replaced(rows, reposted, (now) => ({ ...now, reposted: true, nbRepost: now.nbRepost + 1 })),
    );
  });
  useEffect(() => {
    if (id !== null) mark(String(id));
  }, [id]);
}

const changeOf =
  (comments: PagedRows<Comment>, id: string) => (change: (now: Comment) => Comment) =>
    comments.change((rows) => replaced(rows, id, change));

const authorOf = (content: DataContent) => ('id_user' in content ? String(content.id_user) : '');

const styles = StyleSheet.create({
  page: { flex: 1 },
  quiet: { gap: 4, padding: 30 },
});

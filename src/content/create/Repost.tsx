import { useRef } from 'react';
import type { TextInput } from 'react-native';
import { Suggestions } from '../../shared/media/Suggestions';
import { useUnsentText } from '../../shared/media/unsent';
import { useSuggestions } from '../../shared/media/useSuggestions';
import { useLeave } from '../../shared/open/useLeaveGuard';
import type { Request } from '../../shared/ask/useRequest';
import { useRequest } from '../../shared/ask/useRequest';
import { commentReposted } from '../../shared/state/signals';
import { seenIn } from '../../shared/net/requests';
import { showToast } from '../../shared/ui/Toast';
import { tooLong } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { FirstPage } from '../comments/page';
import { repost } from '../options/requests';
import { contentPage } from '../contentPage';
import { Author } from './Author';
import { Quoted } from './Quoted';
import type { CommentToRepost, ContentToRepost } from './feature';
import { longest } from './form';
import { Subject } from './Subject';
import { ContentCreate } from './texts';
import { WritingFrame } from './WritingFrame';

/** A content or a comment shown on, with a word of one's own or without. */
export function Repost({ item }: { item: ContentToRepost | CommentToRepost }) {
  const texts = useTexts(ContentCreate);
  const language = useLanguage();
  const leave = useLeave();
  const { typeContent, id } = item.contentReposted;
  const [message, setMessage, forget] = useUnsentText(`${item.typeContent} ${typeContent} ${id}`);
  const field = useRef<TextInput>(null);
  const suggesting = useSuggestions({ text: message, setText: setMessage, hashtags: true, field });
  const [send, busy] = useRequest((): Request<unknown> => {
    const request = requestFor(item, message);
    return {
      ...request,
      onDone(data) {
        request.onDone?.(data);
        forget();
        leave();
        showToast(texts.contentReposted);
      },
    };
  });

  function publish() {
    const excess = tooLong(message, longest.subject, language);
    if (excess) showToast(excess);
    else void send();
  }

  return (
    <WritingFrame
      title={texts.yourRepost}
      publish={{ label: texts.repost, ready: true, busy, onPress: publish }}
      tools={<Suggestions of={suggesting} />}
    >
      <Author>
        <Subject
          ref={field}
          label={texts.subjectRepost}
          value={message}
          onChange={suggesting.write}
          editable={!busy}
          autoFocus
        />
      </Author>
      <Quoted item={item.contentReposted} />
    </WritingFrame>
  );
}

function requestFor(item: ContentToRepost | CommentToRepost, message: string): Request<unknown> {
  if (item.typeContent === 'repost_content') {
    const request = repost(item.contentReposted);
    return { ...request, fields: { ...request.fields, message } };
  }
  const { id, idContent, typeContent, id_user: idUserComment } = item.contentReposted;
  return {
    path: '/app/contents/comments/commentRepost.php',
    fields: { idComment: id, typeContent, idUserComment, message, status: 1, idContent },
    arrival: seenIn(
      { ...contentPage(typeContent, idContent, id), shape: FirstPage },
      ({ comments }) => comments.some((comment) => comment.id === id && comment.reposted),
    ),
    onDone: () => commentReposted.send(id),
  };
}

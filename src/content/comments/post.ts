import { voiceFile } from '../../shared/media/sentFiles';
import type { Follow } from '../../shared/media/useSending';
import type { NewMessage } from '../../shared/media/unsent';
import type { Fields } from '../../shared/net/requests';
import { percentEncoded, postForm, postUpload } from '../../shared/net/requests';
import { record, text, textOrNull } from '../../shared/net/shapes';
import { Main } from '../../shared/words/common';
import type { PagedRows } from '../../shared/lists/usePagedList';
import { mentionsIn } from '../../shared/ui/links';
import { showToast } from '../../shared/ui/Toast';
import { textsNow } from '../../shared/words/texts';
import type { Comment } from './comment';
import { replaced } from './replaced';

const Posted = record({
  idContentCreated: text,
  idAnswerCreated: text,
  mediaUri: textOrNull,
  vocalUri: textOrNull,
  identified: text,
});

interface Post {
  path: string;
  /** `words` are ready to travel. */
  fields: (words: string) => Fields;
  /** As it stands in the conversation until the service has taken it. */
  comment: Comment;
  comments: PagedRows<Comment>;
  /** Where it stands: talks grow at their end, comments at their top. */
  at: 'top' | 'end';
}

/** Shows a comment at once and sends it; false when it had to be taken away again. */
export async function post(message: NewMessage, follow: Follow | undefined, to: Post) {
  const { comment, comments, at } = to;
  const put = (rows: Comment[], row: Comment) => (at === 'end' ? [...rows, row] : [row, ...rows]);
  comments.change((rows) => put(rows, comment));

  const reply = await send(message, follow, to);
  if (reply.outcome === 'done') {
    const { idContentCreated, idAnswerCreated, mediaUri, vocalUri, identified } = reply.data;
    const id = idContentCreated || idAnswerCreated;
    const there = { ...comment, id, file: mediaUri, audio: vocalUri, identified };
    comments.change((rows) => {
      if (rows.some((row) => row.id === comment.id)) return replaced(rows, comment.id, () => there);
      // The list was loaded anew meanwhile, with it or without.
      return rows.some((row) => row.id === id) ? rows : put(rows, there);
    });
    return true;
  }
  comments.change((rows) => rows.filter(({ id }) => id !== comment.id));
  if (!follow?.signal.aborted) {
    const refusal = reply.outcome === 'refused' && reply.error;
    showToast(refusal || textsNow(Main).errorOccured);
  }
  return false;
}

/** Answers to a question are mere words, and travel as a form. */
function send(
  { text, photo, voice, gif, sound }: NewMessage,
  follow: Follow | undefined,
  to: Post,
) {
  const { path, fields, comment } = to;
  if (comment.typeContent === 'question_received') {
    return postForm({ path, fields: fields(text), shape: Posted });
  }
  const mentions = mentionsIn(text).map((mention) => mention.slice(mention.indexOf('@')));
  return postUpload({
    ...follow,
    path,
    fields: {
      ...fields(percentEncoded(text)),
      userIdentify: mentions.length ? mentions.join(',') : undefined,
      gif: gif?.url,
      soundbox_id: sound?.id,
    },
    files: { media: photo ?? undefined, audio: voice ? voiceFile(voice) : undefined },
    shape: Posted,
  });
}

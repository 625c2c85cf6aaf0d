import type { Follow } from '../../shared/media/useSending';
import { sendToAll } from '../../shared/ask/appSocket';
import { postForm, postUpload } from '../../shared/net/requests';
import { session } from '../../shared/net/session';
import { list, record } from '../../shared/net/shapes';
import { keepContents } from '../../shared/state/contents';
import { DataContent } from '../../shared/state/records';
import { dispatch, getState } from '../../shared/state/store';
import { Main } from '../../shared/words/common';
import { showToast } from '../../shared/ui/Toast';
import { textsNow } from '../../shared/words/texts';
import { vibrate } from '../../platform/haptics';
import type { Unpublished } from './publication';
import { publicationOf } from './publication';
import { ContentCreate } from './texts';

const Created = record({ contentCreated: list(DataContent) });

/**
 * Publishes a content, also when its screen is left meanwhile; true once it is out. Otherwise the
 * member is told why not, unless they gave it up themselves.
 */
export async function publish(unpublished: Unpublished, follow: Follow): Promise<boolean> {
  const { age } = getState().profileUpdate.userInfos.birthdate;
  const reply = await postUpload({
    path: '/app/contents/contentCreate.php',
    ...publicationOf(unpublished, age),
    ...follow,
    shape: Created,
  });
  if (reply.outcome === 'done') {
    welcome(reply.data.contentCreated, unpublished);
    return true;
  }
  if (follow.signal.aborted) return false;
  showToast((reply.outcome === 'refused' && reply.error) || textsNow(Main).unableToSend);
  vibrate([0, 50, 80, 50]);
  return false;
}

/** Shows the new content wherever it belongs, and tells the others. */
function welcome(created: DataContent[], { form, continued }: Unpublished): void {
  const texts = textsNow(ContentCreate);
  const { homeReducers: feeds, profileUpdate } = getState();
  const [content] = created;
  const isPrivate = form.visibility === 'private';
  const isAnonymous = form.visibility === 'anonymous';
  keepContents(created);

  if (continued) {
    showToast(texts.nextCreated);
    dispatch({ type: 'SET_RELOAD_CONTENT', value: continued.id });
  } else {
    if (content && feeds.showedHomeContents) dispatch({ type: 'CONTENT_ADD', value: content });
    if (!isPrivate) {
      dispatch({ type: 'SET_LAST_CONTENTS', value: [...created, ...feeds.lastContents] });
    }
    showToast(texts.contentCreated);
  }
  const gigs = profileUpdate.userInfos.gigs + 1;
  dispatch({ type: 'EDIT_USER_INFOS', value: { type: 'gigs', newValue: gigs } });
  if (form.color) dispatch({ type: 'DELETE_COLOR_USER_CONTENT', value: form.color });

  if (!content) return;
  if (!isAnonymous) {
    void postForm({
      path: '/app/contents/contentCreatedNotif.php',
      fields: { idContent: content.id, type: content.typeContent, sendNotifAll: 0 },
    });
  }
  if (!isPrivate) {
    // Everybody hears this: who wrote an anonymous content must not be in it.
    const news = isAnonymous ? {} : { data: session.idUserSession, dataContent: content };
    sendToAll('receivedNewContent', news);
  }
}

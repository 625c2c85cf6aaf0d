import type { RefObject } from 'react';
import type { View } from 'react-native';
import { copyText, share, snapshot } from '../../platform/share';
import { postForm } from '../../shared/net/requests';
import { session } from '../../shared/net/session';
import { Main } from '../../shared/words/common';
import { showToast } from '../../shared/ui/Toast';
import { textsNow } from '../../shared/words/texts';
import { QuestionsReceived } from './texts';

/** Offers a picture to the stories of other apps; the member's own link waits to be pasted on it. */
export async function shareStory(view: RefObject<View | null>): Promise<void> {
  const texts = textsNow(QuestionsReceived);
  const picture = await snapshot(view);
  if (!picture) return showToast(textsNow(Main).unableToSend);
  await copyText(`${session.serverURL}/ask?id=${session.idUserSession}`);
  showToast(texts.linkCopied, 'long');
  void postForm({
    path: '/app/contents/questions/questionsReceivedActions.php',
    fields: { sharedLink: 1, generalShare: 0 },
  });
  await share({ title: texts.share, file: picture });
}

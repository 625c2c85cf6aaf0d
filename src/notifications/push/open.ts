import { openStoryCamera } from '../../shared/media/openStoryCamera';
import { duringStay, session } from '../../shared/net/session';
import type { ScreenParams } from '../../shared/open/names';
import { routeInFront } from '../../shared/open/useInFront';
import { sameId } from '../../shared/state/ids';
import { newsWanted } from '../../shared/state/signals';
import { getState } from '../../shared/state/store';
import { nextNews } from '../../shared/state/told';
import { textsNow } from '../../shared/words/texts';
import { showToast } from '../../shared/ui/Toast';
import type { Destination } from '../destination';
import { to } from '../destination';
import { go } from '../go';
import { PushNotifications } from '../texts';
import { destinationOf } from './destinations';
import { joinLive } from './joinLive';
import { PushData } from './pushData';

/** For so long the service may take to say which stories there are. */
const patience = 10_000;

/** The member tapped a push: shows what it speaks of. */
export function openPush(data: unknown): void {
  const push = PushData(data);
  const { mainReducer, callReducer } = getState();
  // Nothing may pull them out of a quiz that runs live.
  if (!push || mainReducer.dezarodaderShowed) return;
  if (callReducer.callData?.statusCall === 'called') {
    // Nor lie over a call that rings. A phone that was put away as it rang hears only now that they have hung up.
    setTimeout(() => {
      if (!getState().callReducer.callData) openPush(data);
    }, 3000);
    return;
  }
  const { notif_type: type, id, 1: extra } = push;
  const isStory = type === 'story_show_user' || type === 'story_show_user_mention';
  if (type === 'tovrelive_room') joinLive(push);
  else if (type === 'story_vote') openStory(session.idUserSession, id);
  else if (isStory) {
    // The bar is as old as the last look at the app.
    const isUpToDate = Promise.race([nextNews(), new Promise((end) => setTimeout(end, patience))]);
    const here = routeInFront()?.key;
    newsWanted.send();
    void duringStay(isUpToDate).then(() =>
      setTimeout(() => {
        // On a slow line the member may have turned to something else by then.
        if (extra && routeInFront()?.key === here) openStory(extra.idUserStory, id);
      }),
    );
  } else if (type === 'story_create') void openStoryCamera();
  else {
    const destination = destinationOf(push);
    if (destination && !isOpen(destination)) go(destination);
  }
}

/** Whoever left the app in the middle of a conversation comes back to it. */
function isOpen({ route, params }: Destination): boolean {
  const { name, params: shown } = routeInFront() ?? {};
  if (route !== 'MessagesContent' || name !== route) return false;
  const [one, other] = [params, shown] as ScreenParams['MessagesContent'][];
  return sameId(one!.idElseUser, other!.idElseUser);
}

function openStory(idUser: string, idStory: string): void {
  const { dataStories } = getState().storiesReducer;
  if (dataStories.some(({ id_user }) => id_user === idUser)) {
    go(to('StoriesShow', { idUser, idStory }));
  } else {
    showToast(textsNow(PushNotifications).storyNotFound);
  }
}

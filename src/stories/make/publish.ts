import { compressVideo } from '../../platform/media';
import type { Media } from '../../platform/media.types';
import { sendToAll } from '../../shared/ask/appSocket';
import type { Sending } from '../../shared/ask/sending';
import { afterFailure, startSending } from '../../shared/ask/sending';
import { isVideo } from '../../shared/media/sentFiles';
import type { Arrival } from '../../shared/net/requests';
import { errorOf, postUpload, seenIn } from '../../shared/net/requests';
import { session } from '../../shared/net/session';
import { changed, id, list, record, text, there } from '../../shared/net/shapes';
import type { UserStories } from '../../shared/state/stories';
import { Story } from '../../shared/state/stories';
import { dispatch, getState } from '../../shared/state/store';
import { showToast } from '../../shared/ui/Toast';
import { Main } from '../../shared/words/common';
import { textsNow } from '../../shared/words/texts';
import type { Made } from './made';
import { changeStory, forgetStory, keepStory, madeStory, showPreparing } from './made';
import { StoryCreate } from './texts';

/** Where the new story stands, and with whom its mentions are. */
const Published = record({ id, photo: text, dateLastStory: text, texts: Story.entries.texts });
type Published = NonNullable<ReturnType<typeof Published>>;

/** Publishes a story while the member does something else. When it fails, nothing of it is lost. */
export async function publishStory(made: Made): Promise<void> {
  const { key, fromLibrary, muted, music, texts, gifs, poll } = made;
  if (madeStory(key)?.sending) return;
  const sending = startSending(made.sentAfter, newestId());
  await keepStory({ ...made, sending, sentAfter: sending.after, isOpen: false });
  const media = await lighter(made, sending.follow.signal);
  const reply = await postUpload({
    path: '/app/contents/stories/storiesActions.php',
    fields: {
      type: 'addStory',
      fromLibrary: yesOrNo(fromLibrary),
      mediaType: fromLibrary ? (isVideo(media) ? 'video' : 'image') : undefined,
      isMuted: muted ? 1 : undefined,
      dataGifs: gifs.length ? gifs : undefined,
      dataPoll: poll.length ? poll : undefined,
      dataTexts: texts.length ? texts : undefined,
      music: music ?? undefined,
    },
    files: { photo: fromLibrary ? media : { ...media, name: 'tempIMG' } },
    ...sending.follow,
    shape: changed(record({ resultReturned: there(Published) }), (reply) => reply.resultReturned),
    arrival: arrivalOf(made, sending),
  });
  if (reply.outcome === 'done') {
    welcome(made, reply.data);
    forgetStory(key);
    showToast(textsNow(StoryCreate).posted);
    return;
  }
  changeStory(key, { sending: null, sentAfter: afterFailure(sending, reply) });
  if (!sending.follow.signal.aborted) showToast(errorOf(reply) || textsNow(Main).errorOccured);
}

const yesOrNo = (value: boolean) => (value ? 'yes' : 'no');

/** A video is made smaller first. One that can't be goes as it is. */
async function lighter({ key, media }: Made, stopped: AbortSignal): Promise<Media> {
  if (!isVideo(media)) return media;
  const show = (done: number) =>
    stopped.aborted || showPreparing(key, Math.min(Math.floor(done * 10) * 10, 90));
  show(0);
  const stop = new Promise<null>((resolve) => (stopped.onabort = () => resolve(null)));
  const smaller = await Promise.race([compressVideo(media, show), stop]);
  const found = smaller ? { ...media, uri: smaller.uri } : media;
  showPreparing(key, null);
  changeStory(key, { media: found });
  return found;
}

/** The highest id there is: a story published now gets a higher one. */
function newestId(): number {
  const { dataStories } = getState().storiesReducer;
  return Math.max(
    0,
    ...dataStories.flatMap(({ stories }) => stories.map(({ story }) => Number(story.id))),
  );
}

const Own = record({ dataStories: list(Story) });

/** How to see whether it stands there although the service's answer is missing. */
function arrivalOf(made: Made, { after, again }: Sending): Arrival<Published> {
  const words = (story: Pick<Story, 'texts' | 'poll' | 'gifs'>) =>
    JSON.stringify([
      story.texts.map((layer) => layer.text.trim()),
      story.poll.map(({ question }) => question.trim()),
      story.gifs.map(({ src }) => src),
    ]);
  const own = {
    path: '/app/contents/stories/storiesShow.php',
    fields: { type: 'getStoriesProfileUser' },
    shape: Own,
  };
  const arrival = seenIn(own, ({ dataStories }) => {
    const found = dataStories.find(
      (story) => Number(story.id) > after && words(story) === words(made),
    );
    const latest = getState().storiesReducer.dataStories[0]?.dateLastStory ?? '';
    return found && { ...found, dateLastStory: latest };
  });
  return { ...arrival, unsure: again };
}

/** Shows it in the bar at once, and tells the others. */
function welcome(made: Made, published: Published): void {
  const { pseudoUserSession: pseudo, idUserSession: idUser } = session;
  const { profile_img: profileImg } = getState().profileUpdate.userInfos;
  const { fromLibrary, muted, music, gifs, poll } = made;
  const { id, photo, texts, dateLastStory } = published;
  const date = textsNow(StoryCreate).now;
  const story = { id, idUser, profileImg, date, photo, fromLibrary, muted, music };
  const entry: UserStories = {
    id_user: idUser,
    pseudo,
    profile_img: profileImg,
    dateLastStory,
    activeIndex: 0,
    stories: [{ profileImg, pseudo, story: { ...story, texts, gifs, poll } }],
  };
  dispatch({ type: 'ADD_USER_STORY', value: entry });
  // As the service writes it: what it hasn't isn't there.
  const told = {
    ...story,
    fromLibrary: yesOrNo(fromLibrary),
    muted: muted ? '1' : undefined,
    texts: texts.length ? texts : undefined,
    gifs: gifs.length ? gifs : undefined,
    poll: poll.length ? poll : undefined,
  };
  const stories = [{ story: told }];
  sendToAll('StoryAdd', { data: { idUser, story: { ...entry, stories } } });
}

/*
 * Sends a story in the background and follows it until it is published or has failed.
 * `publishStory` marks it as on its way and has a video made smaller; `send` then learns what is
 * newest on the service and uploads. If the answer is missing, `arrivalOf` looks among the
 * member's published stories for one that matches. Success shows the story, tells the others and
 * forgets the kept copy; failure leaves it waiting, with `sentAfter` and `others` in made.ts
 * carrying over what the next attempt has to know.
 */
import { compressVideo } from '../../platform/media';
import type { Media } from '../../platform/media.types';
import { sendToAll } from '../../shared/ask/appSocket';
import type { Sending } from '../../shared/ask/sending';
import { afterFailure, learnNewest, startSending } from '../../shared/ask/sending';
import { isVideo } from '../../shared/media/sentFiles';
import type { Arrival, Reply } from '../../shared/net/requests';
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
import {
  changeStory,
  forgetStory,
  keepStory,
  madeStory,
  setApart,
  showPreparing,
  unsureSince,
} from './made';
import { StoryCreate } from './texts';

/** Where the new story stands, and with whom its mentions are. */
const Published = record({
  id,
  photo: Story.entries.photo,
  dateLastStory: text,
  texts: Story.entries.texts,
});
/**
 * The same name as the reader above: TypeScript keeps types and values apart. This is what the
 * reader gives when the data fits.
 */
type Published = NonNullable<ReturnType<typeof Published>>;

/** Publishes a story while the member does something else. When it fails, nothing of it is lost. */
export async function publishStory(made: Made): Promise<void> {
  const { key } = made;
  // Asks the list, not `made`, which may be an older copy: a second call while the first is
  // running ends here.
  if (madeStory(key)?.sending) return;
  const sending = startSending(made.sentAfter);
  // Before the slow work: with `sending` set the story counts as busy, so the claim on it is held
  // throughout and its card changes.
  await keepStory({ ...made, sending, isOpen: false });
  const media = await lighter(made, sending.follow.signal);
  const reply = await send({ ...made, media }, sending);
  if (reply.outcome === 'done') {
    welcome(made, reply.data);
    forgetStory(key);
    // A waiting story that looks the same must not take this id for its own. If this one came out
    // as 41 and a twin waits with 40 as its mark, the twin would otherwise find 41 and count as
    // published.
    setApart(reply.data.id);
    showToast(textsNow(StoryCreate).posted);
    return;
  }
  // Without `sending` the card offers to retry, and the claim is let go unless an editor has the
  // story open.
  changeStory(key, { sending: null, sentAfter: afterFailure(sending, reply) });
  // One that was stopped ends without a word. Where the reply has no text of its own, the general
  // one is shown.
  if (!sending.follow.signal.aborted) showToast(errorOf(reply) || textsNow(Main).errorOccured);
}

async function send(made: Made, sending: Sending): Promise<Reply<Published>> {
  const { key, media, fromLibrary, muted, music, texts, gifs, poll } = made;
  // Older ones aren't among those that others still see.
  const failure = await learnNewest(sending, own);
  // Without knowing the newest story, a later check couldn't tell this one from older ones, so
  // nothing is uploaded.
  if (failure) return failure;
  // Noted before the upload, so that the kept story has its mark even if the app ends before an
  // answer comes.
  changeStory(key, { sentAfter: sending.after });
  return postUpload({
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
}

const yesOrNo = (value: boolean) => (value ? 'yes' : 'no');

/** A video is made smaller first. One that can't be goes as it is. */
async function lighter({ key, media }: Made, stopped: AbortSignal): Promise<Media> {
  if (!isVideo(media)) return media;
  // Rounded down to tens and held at 90: 0.47 gives 40, and 1 gives 90 rather than 100. After a
  // stop nothing more is shown.
  const show = (done: number) =>
    stopped.aborted || showPreparing(key, Math.min(Math.floor(done * 10) * 10, 90));
  show(0);
  // Never rejects and gives null on a stop, so the race below ends without waiting for the
  // compressing.
  const stop = new Promise<null>((resolve) => (stopped.onabort = () => resolve(null)));
  const smaller = await Promise.race([compressVideo(media, show), stop]);
  const found = smaller ? { ...media, uri: smaller.uri } : media;
  showPreparing(key, null);
  // From here the list and the kept files go by the same file that is uploaded.
  changeStory(key, { media: found });
  return found;
}

/** All that the member has ever published. */
const own = {
  path: '/app/contents/stories/storiesShow.php',
  fields: { type: 'getStoriesProfileUser' },
  shape: changed(record({ dataStories: list(Story) }), ({ dataStories }) => dataStories),
};

/**
 * Two stories are alike when these strings are equal. Place, size and picture don't count, so any
 * two stories without layers are alike: both give [[],[],[]].
 */
const wordsOn = (story: Pick<Story, 'texts' | 'poll' | 'gifs'>) =>
  JSON.stringify([
    story.texts.map((layer) => layer.text.trim()),
    story.poll.map(({ question }) => question.trim()),
    story.gifs.map(({ src }) => src),
  ]);

/** How to see whether it stands there although the service's answer is missing. */
function arrivalOf(made: Made, { after, again }: Sending): Arrival<Published> {
  const isAlike = (story: Parameters<typeof wordsOn>[0]) => wordsOn(story) === wordsOn(made);
  const arrival = seenIn(own, (stories) => {
    // Read afresh, as `setApart` may have added ids while this one was on its way; the copy in
    // `made` serves if the story has left the list.
    const others = madeStory(made.key)?.others ?? made.others;
    // With 40 as the mark and two bare stories unsure, 41 alone is 1 against 2: it may be the
    // other one, so the result is null. With 41 and 42 both there, the first one found is taken.
    const found = stories.filter(
      (story) => Number(story.id) > after && !others.includes(story.id) && isAlike(story),
    );
    // Pictures can't be told apart: where fewer have come than are missed, this one may not be there.
    if (found.length < unsureSince(after).filter(isAlike).length) {
      // It goes out once more.
      if (again) setApart(...found.map(({ id }) => id));
      return null;
    }
    // The stories found don't bring the date that `Published` asks for, so the first entry in the
    // store lends its own.
    const latest = getState().storiesReducer.dataStories[0]?.dateLastStory ?? '';
    return found[0] && { ...found[0], dateLastStory: latest };
  });
  return { ...arrival, unsure: again };
}

/** Shows it in the bar at once, and tells the others. */
function welcome(made: Made, published: Published): void {
  const { pseudoUserSession: pseudo, idUserSession: idUser } = session;
  const { profile_img: profileImg } = getState().profileUpdate.userInfos;
  const { fromLibrary, muted, music, gifs, poll } = made;
  // These come from the service, as the upload may have changed them; the rest is taken from the
  // story as it was made.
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
  // The member's own store gets real booleans and lists; the message below carries the service's
  // spelling, where muted is '1' or undefined.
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
  // Takes the place of the `stories` in `entry`, so that the others get `told` and not the store's
  // form.
  const stories = [{ story: told }];
  sendToAll('StoryAdd', { data: { idUser, story: { ...entry, stories } } });
}

import type { Form, Reply } from '../net/requests';
import { postForm } from '../net/requests';
import { currentStay } from '../net/session';
import type { Read } from '../net/shapes';
import { mustList, orNull, record } from '../net/shapes';
import type { ContentKind } from './records';
import { DataContent } from './records';

/** The feeds of the home page, as the service is asked for them. */

const ForYou = mustList(DataContent);

/** Contents chosen for the member. `limitNB` is 0 for the first page, 1 for any other. */
export function forYouPage(
  limitNB: number,
  shown: readonly DataContent[],
  mode: number,
): Form<Read<typeof ForYou>> {
  const idsOf = (kind: ContentKind) =>
    shown.filter(({ typeContent }) => typeContent === kind).map(({ id }) => id);
  return {
    path: `/app/contents/${mode === 2 ? 'forYouContents' : 'recommendedContents'}.php`,
    fields: {
      limitNbContents: limitNB,
      // Tips and suggestions aren't named: they may come again.
      indexAlreadyLoadedPoll: idsOf('poll'),
      indexAlreadyLoadedPollPhotos: idsOf('poll_photos'),
      indexAlreadyLoadedOpinion: idsOf('opinion'),
      indexAlreadyLoadedReceivedQuestions: idsOf('question_received'),
      indexAlreadyLoadedGroups: idsOf('group'),
      indexAlreadyLoadedBTest: idsOf('blindtest'),
      indexAlreadyLoadedQuizz: idsOf('quizz'),
    },
    shape: ForYou,
    bare: true,
  };
}

const Recents = record({ lastContents: mustList(DataContent), tricks: orNull(DataContent) });
export const recentsStep = 20;

/** The latest contents of everybody; with a first page comes a piece of advice. */
export function recentsPage(
  limitNbContents: number,
  indexAlreadyLoaded: string | string[],
  loadHomeNewUsers?: boolean,
): Form<Read<typeof Recents>> {
  return {
    path: '/app/contents/lastContents.php',
    fields: {
      limitNbContents,
      toShow: recentsStep,
      indexAlreadyLoaded,
      loadHomeNewUsers: loadHomeNewUsers === undefined ? undefined : Number(loadHomeNewUsers),
    },
    shape: Recents,
    bare: true,
  };
}

interface Early {
  asked: string;
  stay: number;
  reply: Promise<Reply<never>>;
}
let early: Early | null = null;

const nameOf = ({ path, fields }: Form) => JSON.stringify([path, fields]);

/** Start-up knows whose feed will be wanted long before there is a screen to show it. */
export function askFirstFeed(homeStatus: number): void {
  const page = homeStatus === 0 ? recentsPage(0, '0', false) : forYouPage(0, [], homeStatus);
  early = {
    asked: nameOf(page),
    stay: currentStay(),
    reply: postForm(page as Form<never>),
  };
}

/** Takes the answer that start-up has asked for, if it is the same page. */
export async function askFeed<Data>(page: Form<Data>): Promise<Reply<Data>> {
  const first = early;
  early = null;
  if (first?.asked === nameOf(page) && first.stay === currentStay()) {
    const reply = await first.reply;
    if (reply.outcome === 'done') return reply;
  }
  return postForm(page);
}

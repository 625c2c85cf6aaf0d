import { useState } from 'react';
import type { Read } from '../../shared/net/shapes';
import { flag, id, list, number, record, text, textOrNull } from '../../shared/net/shapes';
import { seenIn } from '../../shared/net/requests';
import { trade } from '../../shared/ask/trade';
import { useRequest } from '../../shared/ask/useRequest';
import type { LoadedState } from '../../shared/ask/useLoaded';
import { useLoaded } from '../../shared/ask/useLoaded';
import { useTogether } from '../../shared/state/apart';
import { knownContent } from '../../shared/state/contents';
import { hasHighGrade } from '../../shared/state/grades';
import { useStore } from '../../shared/state/store';
import { showToast } from '../../shared/ui/Toast';
import { textsNow } from '../../shared/words/texts';
import { kindOnPage } from '../contentPage';
import { seeAnswer } from './seeAnswer';
import { UserShowAnswersDetective } from './texts';
import type { ScreenParams } from '../../shared/open/names';

/** Empty where the service keeps the member's name to itself. */
const person = { id_user: text, pseudo: text, profile_img: text };

/** `answer`: the words or the photo's file; null until the member may see it. */
const Voter = record({ id, ...person, answer: textOrNull });
const Viewer = record({ id, ...person, date: text });
const Regular = record({ ...person, nbViewsUser: number });

const Answers = record({
  infosContent: record({ ...person, subject: text }),
  dataContents: list(Voter),
  dataUsersViews: list(Viewer),
  uniqueViews: number,
  topUsersViews: list(Regular),
  canSeeViews: flag,
});
export type Answers = Read<typeof Answers>;
export type Person = Answers['infosContent'] | Voter | Viewer | Regular;
export type Voter = Read<typeof Voter> & { busy?: boolean };
export type Viewer = Read<typeof Viewer>;
export type Regular = Read<typeof Regular>;

export interface AnswersProps {
  answers: Answers;
  /** Where they come from, to have them anew. */
  source: Pick<LoadedState<unknown>, 'refreshing' | 'refresh'>;
}

/** In Doro. */
const viewsPrice = 200;

/**
 * Whose content it is; null: it is anonymous. The service names its author all the same and doesn't say
 * so: its card did, if it has been shown.
 */
function namedAuthor(
  { idContent, typeContent }: ScreenParams['UserShowAnswersDetective'],
  { infosContent }: Answers,
): Person | null | undefined {
  const kind = { pollVotes: 'poll', pollPhotosVotes: 'poll_photos' }[typeContent];
  const content = knownContent(kind ?? kindOnPage(typeContent), String(idContent));
  if (!content || !('anonymous' in content)) return undefined;
  return content.anonymous ? null : infosContent;
}

/** Who answered and who looked at a content, and what can be paid to see more of it. */
export function useAnswers({ idContent, typeContent }: ScreenParams['UserShowAnswersDetective']) {
  const content = { idContent, typeContent };
  const form = { path: '/app/economy/detectiveShowAnswers.php', fields: content, shape: Answers };
  const seesAll = useStore(hasHighGrade);
  // A grade that is obtained from here opens the page.
  const answers = useLoaded({ ...form, of: Number(seesAll) });
  /** What was paid for on this page, or is about to be. */
  const [revealed, setRevealed] = useState<Record<string, Partial<Voter>>>({});
  const changeVoter = (id: string, change: Partial<Voter>) =>
    setRevealed((now) => ({ ...now, [id]: change }));

  const [reveal] = useRequest(({ id, id_user }: Voter) => ({
    ...seeAnswer(content, id_user, (answer) => changeVoter(id, { answer, busy: false })),
    now: () => changeVoter(id, { busy: true }),
    undo: () => changeVoter(id, { busy: false }),
  }));

  const [unlock, unlocking] = useRequest(() =>
    trade({
      path: '/app/contents/contentActions.php',
      fields: { ...content, action: 'userContentViewStat' },
      arrival: seenIn(form, ({ canSeeViews }) => canSeeViews),
      price: viewsPrice,
      onDone() {
        answers.change((now) => ({ ...now, canSeeViews: true }));
        showToast(textsNow(UserShowAnswersDetective).access, 'long');
        answers.refresh();
      },
    }),
  );

  const { data } = answers;
  const author = data && namedAuthor(content, data);
  const isOther = ({ id_user: viewer }: Person) =>
    author || !viewer || viewer !== data?.infosContent.id_user;
  const voters = useTogether(data?.dataContents ?? []);
  const viewers = useTogether(data?.dataUsersViews ?? []);
  const regulars = useTogether(data?.topUsersViews ?? []);
  return {
    answers: {
      ...answers,
      data: data && {
        ...data,
        dataContents: voters.map((one) => ({ ...one, ...revealed[one.id] })),
        // Nobody looks as often at what is anonymous as whoever wrote it.
        dataUsersViews: viewers.filter(isOther),
        topUsersViews: regulars.filter(isOther),
      },
    },
    author,
    reveal: (voter: Voter) => void (!voter.busy && reveal(voter)),
    unlock: () => void unlock(),
    unlocking,
  };
}

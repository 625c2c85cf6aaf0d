import type { Form } from '../../shared/net/requests';
import { seenIn } from '../../shared/net/requests';
import { changed, id, list, number, record, text, there } from '../../shared/net/shapes';
import { contentPage } from '../contentPage';
import { Question } from './records';

/** How to see whether something has arrived although its answer is missing. */

const path = '/app/contents/questions/questionsReceivedShow.php';
const Asked = record({ dataQuestionsAsked: list(Question) });
/** Their number is always told; where none is left, they may not be. */
const Waiting = record({
  questionsReceived: list(record({ id })),
  questionsReceivedNB: there(number),
});

/** The questions of these words that the member has asked, one member or at random. */
export function askedAlike(question: string, receiver?: string): Form<Question[]> {
  const isAlike = ({ question: text, id_else_user }: Question) =>
    text.trim() === question.trim() && (!receiver || id_else_user === receiver);
  return {
    path,
    fields: { loadMoreAsked: 1, indexAlreadyLoaded: [] },
    shape: changed(Asked, ({ dataQuestionsAsked: asked }) => asked.filter(isAlike)),
    bare: true,
  };
}

const Answered = list(record({ message: text }));

/** An answer in these very words: another phone may have given another one. */
export const arrivalOfAnswer = (question: string, words: string) =>
  seenIn({ ...contentPage('question_received', question), shape: Answered }, ([page]) =>
    Boolean(page && page.message.trim() === words.trim()),
  );

/** A question that is deleted or reported isn't among those that wait any more. */
export const arrivalOfDecision = (question: string) =>
  seenIn(
    { path, fields: { limitNBContents: 0 }, shape: Waiting, bare: true },
    ({ questionsReceived: waiting }) => waiting.every(({ id }) => id !== question),
  );

const Discovered = list(
  record({ id_user_discovered: text, pseudo_discovered: text, profile_img_discovered: text }),
);

/** Who asked stands above the question as soon as that is paid for. */
export const arrivalOfAsker = (question: string) =>
  seenIn({ ...contentPage('question_received', question), shape: Discovered }, ([page]) => {
    if (!page?.id_user_discovered) return null;
    const { id_user_discovered: id_user, pseudo_discovered: pseudo } = page;
    return { dataUserAnonymous: { id_user, pseudo, profile_img: page.profile_img_discovered } };
  });

import type { Arrival } from '../../shared/net/requests';
import { changed, id, list, record, there } from '../../shared/net/shapes';
import { Question } from './records';

/** How to see whether something has arrived although its answer is missing. */

const path = '/app/contents/questions/questionsReceivedShow.php';
const Asked = record({ dataQuestionsAsked: list(Question) });
const Waiting = record({ questionsReceived: there(list(record({ id }))) });

/** A question to one member, or at random. */
export function arrivalOfQuestion(question: string, receiver?: string): Arrival<{ info: number }> {
  const isIt = ({ answered, question: text, id_else_user }: Question) =>
    !answered && text.trim() === question.trim() && (!receiver || id_else_user === receiver);
  return {
    look: {
      path,
      fields: { loadMoreAsked: 1, indexAlreadyLoaded: [] },
      shape: changed(Asked, ({ dataQuestionsAsked: asked }) => {
        const info = asked.filter(isIt).length;
        return info > 0 ? { info } : null;
      }),
      bare: true,
    },
  };
}

/** What the member does with a question that waits: afterwards it isn't among those any more. */
export function arrivalOfDecision(question: string): Arrival<unknown> {
  return {
    look: {
      path,
      fields: { limitNBContents: 0 },
      shape: changed(Waiting, ({ questionsReceived: waiting }) =>
        waiting.some((other) => other.id === question) ? null : true,
      ),
      bare: true,
    },
  };
}

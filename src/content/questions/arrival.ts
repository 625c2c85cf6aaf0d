import type { Arrival } from '../../shared/net/requests';
import { changed, list, record } from '../../shared/net/shapes';
import { Question } from './records';

const Asked = record({ dataQuestionsAsked: list(Question) });

/** How to see whether a question was asked although the answer is missing: of one member, or at random. */
export function arrivalOf(question: string, receiver?: string): Arrival<{ info: number }> {
  const isIt = ({ answered, question: text, id_else_user }: Question) =>
    !answered && text.trim() === question.trim() && (!receiver || id_else_user === receiver);
  return {
    look: {
      path: '/app/contents/questions/questionsReceivedShow.php',
      fields: { loadMoreAsked: 1, indexAlreadyLoaded: [] },
      shape: changed(Asked, ({ dataQuestionsAsked: asked }) => {
        const info = asked.filter(isIt).length;
        return info > 0 ? { info } : null;
      }),
      bare: true,
    },
  };
}

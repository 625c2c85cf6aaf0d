import type { Request } from '../../shared/ask/useRequest';
import { record, text } from '../../shared/net/shapes';
import { spendGigs } from '../../shared/state/spendGigs';

/** In Doro. */
export const answerPrice = 50;

const Answer = record({ answer: text });

interface Voted {
  idContent: string;
  typeContent: string;
}

/** Pays to see what one member chose. */
export function seeAnswer(
  { idContent, typeContent }: Voted,
  idElseUser: string,
  show: (answer: string) => void,
): Request<{ answer: string }> {
  return {
    path: '/app/contents/contentSeeAnswer.php',
    fields: { idContent, idElseUser, typeContent, type: 'seeAnswer' },
    shape: Answer,
    onDone({ answer }) {
      spendGigs(answerPrice);
      show(answer);
    },
  };
}

import { trade } from '../../shared/ask/trade';
import type { Request } from '../../shared/ask/useRequest';
import { record, text } from '../../shared/net/shapes';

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
  return trade({
    path: '/app/contents/contentSeeAnswer.php',
    fields: { idContent, idElseUser, typeContent, type: 'seeAnswer' },
    shape: Answer,
    price: answerPrice,
    onDone: ({ answer }) => show(answer),
  });
}

import type { Read } from '../../shared/net/shapes';
import { list, numberOrNull, record } from '../../shared/net/shapes';
import { keepContents } from '../../shared/state/contents';
import { dispatch } from '../../shared/state/store';
import type { PagedRows } from '../../shared/lists/usePagedList';
import { usePagedList } from '../../shared/lists/usePagedList';
import { Question } from './records';

const Reply = record({
  questionsReceived: list(Question),
  questionsReceivedAnswered: list(Question),
  dataQuestionsAsked: list(Question),
  questionsReceivedNB: numberOrNull,
});

interface Kind {
  /** Asks for the page after those that are shown. */
  more: string;
  rows: (reply: Read<typeof Reply>) => Question[];
  /** What comes page by page: the questions that wait all come with the first one. */
  paged: (question: Question) => boolean;
}

const kinds: Record<'received' | 'asked', Kind> = {
  received: {
    more: 'loadMoreReceived',
    rows: (reply) => [...reply.questionsReceived, ...reply.questionsReceivedAnswered],
    paged: ({ answered }) => answered,
  },
  asked: {
    more: 'loadMoreAsked',
    rows: ({ dataQuestionsAsked }) => dataQuestionsAsked,
    paged: () => true,
  },
};

/** What the member was asked, the questions that wait first; or what they asked others. */
export function useQuestions(which: 'received' | 'asked'): PagedRows<Question> {
  const kind = kinds[which];
  return usePagedList({
    page: ({ first, shown }) => ({
      path: '/app/contents/questions/questionsReceivedShow.php',
      fields: first
        ? { limitNBContents: 0 }
        : { [kind.more]: 1, indexAlreadyLoaded: shown.filter(kind.paged).map(({ id }) => id) },
      shape: Reply,
      bare: true,
    }),
    rows: (reply, first) => {
      const waiting = reply.questionsReceivedNB;
      if (first && waiting !== null) {
        dispatch({ type: 'SET_QUESTIONS_RECEIVED_NB', value: waiting });
      }
      const questions = kind.rows(reply);
      keepContents(questions.filter(({ answered }) => answered));
      return questions;
    },
  });
}

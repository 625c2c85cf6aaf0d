import { record } from '../../shared/net/shapes';
import { useRequest } from '../../shared/ask/useRequest';
import { useNavigation } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { Question } from './records';

const Details = record({ question: Question });

/** Opens a question that the member received, to answer it. */
export function useOpenQuestion(): (id: string) => void {
  const navigation = useNavigation();
  const [open] = useRequest((idQuestionReceived: string) => ({
    path: '/app/contents/questions/questionsReceivedInfos.php',
    fields: { idQuestionReceived },
    shape: Details,
    onDone({ question }) {
      // The member has gone on meanwhile.
      if (navigation.isFocused()) openSheet('modalAnswerQuestion', { question });
    },
  }));
  return (id) => void open(id);
}

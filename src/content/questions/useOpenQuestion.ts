import { record } from '../../shared/net/shapes';
import { useRequest } from '../../shared/ask/useRequest';
import { pushScreen, useNavigation } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { Question } from './records';

const Details = record({ question: Question });

/** Opens a question that the member received, to answer it or with their answer. */
export function useOpenQuestion(): (id: string) => void {
  const navigation = useNavigation();
  const [open] = useRequest((idQuestionReceived: string) => ({
    path: '/app/contents/questions/questionsReceivedInfos.php',
    fields: { idQuestionReceived },
    shape: Details,
    onDone({ question }) {
      // The member has gone on meanwhile.
      if (!navigation.isFocused()) return;
      // An old notification may lead here: what was answered can't be once more.
      if (!question.answered) openSheet('modalAnswerQuestion', { question });
      else pushScreen('windowContent', { type: question.typeContent, id: question.id });
    },
  }));
  return (id) => void open(id);
}

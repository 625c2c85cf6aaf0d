import { pushScreen } from '../shared/open/navigation';
import type { Kind } from './kinds';

export function openQuiz({ key }: Kind, id: string): void {
  if (key === 'quizz') pushScreen('QuizzCommunityShow', { quizzID: id });
  else pushScreen('BlindTestCommunityShow', { blindtestID: id });
}

/** Without an id a new one is made. */
export function openEditor({ key }: Kind, id?: string): void {
  if (key === 'quizz') pushScreen('QuizzCommunityCreate', { quizzID: id });
  else pushScreen('BlindTestCommunityCreate', { blindtestID: id });
}

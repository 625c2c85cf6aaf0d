import { pushScreen } from '../shared/open/navigation';
import type { Kind } from './kinds';

export function openQuiz({ key }: Kind, id: string): void {
  if (key === 'quizz') pushScreen('QuizzCommunityShow', { quizzID: id });
  else pushScreen('BlindTestCommunityShow', { blindtestID: id });
}

export function openEditor({ screens }: Kind): void {
  pushScreen(screens.edit);
}

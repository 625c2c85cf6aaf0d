import { navigationRef, pushScreen } from '../../shared/open/navigation';

const settings = () => pushScreen('SettingsContent');

/** Where the button of each tip leads; the others are only read. */
const tricks: Record<number, () => void> = {
  0: settings,
  1: settings,
  3: () => pushScreen('Doro'),
  4: () => pushScreen('contentCreate'),
  5: () => navigationRef.navigate('TabsStack', { screen: 'Search' }, { pop: true }),
  8: settings,
  11: settings,
  15: () => pushScreen('Quizz'),
  16: () => pushScreen('GroupsExplore'),
  18: () => pushScreen('ProfileEdit', { setBio: 1 }),
  19: () => pushScreen('PremiumProfileVisit'),
  20: () => pushScreen('QuestionsReceived', { askSomeQuestions: true }),
  21: () => pushScreen('Referral'),
  22: () => pushScreen('Doro', { launchBet: 1 }),
  23: () => pushScreen('PollsExplore'),
};

export function openTrick(trickID: number): void {
  tricks[trickID]?.();
}

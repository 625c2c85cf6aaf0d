import { useLeaveGuard } from '../../shared/open/useLeaveGuard';
import { ask } from '../../shared/ui/Dialog';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { Ground } from '../Ground';
import { End } from './End';
import { Home } from './Home';
import { daily } from './look';
import { isOver } from './party';
import { Round } from './Round';
import * as texts from './texts';
import { useDailyParty } from './useDailyParty';

/** The quiz of the day: alone, five questions at a time. */
export default function Quizz() {
  const { title, leaveQuizz, leaveQuizzDesc } = useTexts(texts.Quizz);
  const { leave, cancel } = useTexts(Main);
  const [party, tell] = useDailyParty();
  const isPlaying = party !== null && !isOver(party);

  async function askToLeave(go: () => void) {
    const buttons = [leave, cancel];
    const pressed = await ask({ title: leaveQuizz, text: leaveQuizzDesc, buttons, danger: true });
    if (pressed === 0) go();
  }
  useLeaveGuard(isPlaying ? (go) => void askToLeave(go) : null);

  return (
    <Ground kind={daily} title={title}>
      {!party ? (
        <Home onStart={(questions) => tell({ type: 'start', questions })} />
      ) : isPlaying ? (
        <Round key={party.at} party={party} tell={tell} />
      ) : (
        <End party={party} onHome={() => tell({ type: 'home' })} />
      )}
    </Ground>
  );
}

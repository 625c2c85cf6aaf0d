import { useAskToLeave } from '../../shared/ui/useAskToLeave';
import { GameWords } from '../../shared/words/games';
import { useTexts } from '../../shared/words/texts';

/** While a party runs, whoever goes is asked whether they mean it. */
export function useLeaveGame(isPlaying: boolean): void {
  const { leaveGame, leaveGameDesc } = useTexts(GameWords);
  useAskToLeave(isPlaying ? { title: leaveGame, text: leaveGameDesc } : null);
}

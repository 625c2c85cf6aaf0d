import { useLeaveGuard } from '../../shared/open/useLeaveGuard';
import { ask } from '../../shared/ui/Dialog';
import { GameWords } from '../../shared/words/games';
import { useTexts } from '../../shared/words/texts';

/** While a party runs, whoever goes is asked whether they mean it. */
export function useLeaveGame(isPlaying: boolean): void {
  const { leaveGame, leaveGameDesc, leave, cancel } = useTexts(GameWords);
  useLeaveGuard(
    isPlaying
      ? (go) => {
          const buttons = [leave, cancel];
          void ask({ title: leaveGame, text: leaveGameDesc, buttons, danger: true }).then(
            (button) => button === 0 && go(),
          );
        }
      : null,
  );
}

import { GameWords } from '../../shared/words/games';
import { useTexts } from '../../shared/words/texts';
import { GameEnd } from '../frame/GameEnd';
import type { Duel, DuelGame } from './game';
import * as texts from './texts';

interface EndProps<Board, Move extends object> {
  game: DuelGame<Board, Move>;
  duel: Duel<Board>;
  onHome: () => void;
}

/** Who has won, and what the two have done in this game so far. */
export function End<Board, Move extends object>({ game, duel, onHome }: EndProps<Board, Move>) {
  const words = useTexts(GameWords);
  const { canceled } = useTexts(texts.Duel);
  const { me, other, result, figures } = duel;
  const winner = result?.winner ?? null;
  const hasWon = winner === me.idUser;
  const name = other.pseudo;
  const left =
    winner === null
      ? canceled
      : hasWon
        ? `${name} ${words.has}${words.leavePartySo} ${words.youWin2}${words.thisGame}`
        : `${words.youHave}${words.leavePartySo} ${name} ${words.win} ${words.thisGame}`;
  return (
    <GameEnd
      look={game.look}
      hasWon={winner === null ? null : hasWon}
      title={winner === null ? words.nullParty2 : hasWon ? words.youWin : words.youLost}
      text={result?.left ? left : game.outcome?.(duel)}
      players={[
        { ...me, figures: figures?.statsUserSession },
        { ...other, figures: figures?.statsElseUser },
      ].map((player) => ({ ...player, hasWon: player.idUser === winner }))}
      onHome={onHome}
      reveal={game.Reveal && <game.Reveal duel={duel} />}
    />
  );
}

import { useTexts } from '../../shared/words/texts';
import { DuelScreen } from '../duel/DuelScreen';
import type { Duel, DuelGame } from '../duel/game';
import { Line, TurnLine } from '../duel/Line';
import { Home } from './Home';
import { howToPlay } from './howToPlay';
import { look } from './look';
import { pieces } from './pieces';
import type { Board, Move } from './rules';
import { rules, wasLost } from './rules';
import { Table } from './Table';
import * as texts from './texts';
import { Word } from './Word';

const game: DuelGame<Board, Move> = {
  ...rules,
  script: 'veroz',
  look,
  tints: ['rgb(58, 181, 150)', 'rgb(232, 150, 60)'],
  pieces,
  texts: texts.Veroz,
  howToPlay,
  hasChat: false,
  late: [29, 10],
  Line: Turn,
  Board: Table,
  Home,
  Reveal: Word,
};

/** Whose turn it is, or that somebody let theirs run out. */
function Turn({ duel }: { duel: Duel<Board> }) {
  const { tour, skip, skipped } = useTexts(texts.Veroz);
  const { board, me, other, turn } = duel;
  if (!wasLost(board)) return <TurnLine duel={duel} />;
  return turn === me.idUser ? (
    <Line text={`${tour} ${other.pseudo} ${skip}`} calls />
  ) : (
    <Line text={skipped} />
  );
}

/** Two look for the same word, each row being a try and a hint for both. */
export default function Veroz() {
  return <DuelScreen game={game} params={undefined} />;
}

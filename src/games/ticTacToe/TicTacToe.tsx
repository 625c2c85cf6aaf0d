import type { ScreenProps } from '../../shared/open/names';
import { Picture } from '../../shared/ui/pictures/Picture';
import { DuelScreen } from '../duel/DuelScreen';
import type { DuelGame } from '../duel/game';
import { Cells } from './Cells';
import type { Board, Move } from './rules';
import { rules } from './rules';
import * as texts from './texts';

const cross = 'Tovregame/tictactoe/cross';
const circle = 'Tovregame/tictactoe/circle';

const game: DuelGame<Board, Move> = {
  ...rules,
  script: 'tictactoe',
  page: 'TicTacToe',
  look: {
    ground: ['rgb(196, 59, 155)', 'rgb(70, 83, 153)'],
    strong: 'white',
    ink: 'rgb(62, 40, 104)',
  },
  tints: ['rgb(104, 125, 233)', 'rgb(255, 70, 205)'],
  marks: [<Picture name={cross} size={26} />, <Picture name={circle} size={26} />],
  pieces: [cross, circle, cross, circle, circle, cross].map((name, place) => (
    <Picture key={place} name={name as typeof cross} size={place % 2 ? 30 : 44} />
  )),
  texts: texts.TicTacToe,
  howToPlay(language) {
    const { rules, rules2, rules3, rules4 } = texts.TicTacToe[language];
    return [rules, rules2, rules3, rules4];
  },
  hasChat: true,
  Board: Cells,
};

/** Noughts and crosses. */
export default function TicTacToe({ route }: ScreenProps<'TicTacToe'>) {
  return <DuelScreen game={game} params={route.params} />;
}

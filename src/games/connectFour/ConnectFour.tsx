import type { ScreenProps } from '../../shared/open/names';
import { Picture } from '../../shared/ui/pictures/Picture';
import { DuelScreen } from '../duel/DuelScreen';
import type { DuelGame } from '../duel/game';
import { Grid } from './Grid';
import { howToPlay } from './howToPlay';
import type { Board, Move } from './rules';
import { rules } from './rules';
import * as texts from './texts';

const green = 'Tovregame/connectFour/green';
const red = 'Tovregame/connectFour/red';

const game: DuelGame<Board, Move> = {
  ...rules,
  script: 'connectFour',
  page: 'ConnectFour',
  look: {
    ground: ['rgb(16, 27, 39)', 'rgb(16, 27, 39)'],
    strong: 'white',
    ink: 'rgb(16, 27, 39)',
  },
  tints: ['rgb(1, 218, 127)', 'rgb(254, 74, 0)'],
  marks: [<Picture name={green} size={26} />, <Picture name={red} size={26} />],
  pieces: [red, green, green, red, red, green].map((name, place) => (
    <Picture key={place} name={name as typeof red} size={place % 3 === 2 ? 30 : 45} />
  )),
  texts: texts.ConnectFour,
  howToPlay,
  hasChat: true,
  late: [14, 5],
  Board: Grid,
};

/** Four pawns in a row. */
export default function ConnectFour({ route }: ScreenProps<'ConnectFour'>) {
  return <DuelScreen game={game} params={route.params} />;
}

import type { ScreenProps } from '../../shared/open/names';
import { Picture } from '../../shared/ui/pictures/Picture';
import { DuelScreen } from '../duel/DuelScreen';
import type { DuelGame } from '../duel/game';
import { Hands, HandsLine } from './Hands';
import type { Board, Move } from './rules';
import { rules, scoreOf } from './rules';
import { pictures } from './signs';
import * as texts from './texts';

const game: DuelGame<Board, Move> = {
  ...rules,
  script: 'rockPaperScissors',
  page: 'RPS',
  look: {
    ground: ['rgb(73, 23, 8)', 'rgb(154, 55, 0)'],
    strong: 'white',
    ink: 'rgb(73, 23, 8)',
  },
  tints: ['rgb(255, 170, 60)', 'rgb(255, 90, 60)'],
  pieces: ([1, 2, 3, 2, 1, 3] as const).map((sign, place) => (
    <Picture key={place} name={pictures[sign]} size={place % 2 ? 38 : 48} />
  )),
  texts: texts.RockPaperScissors,
  howToPlay(language) {
    const { rulesDesc, rulesDesc2, rulesDesc3, rulesDesc4 } = texts.RockPaperScissors[language];
    return [rulesDesc, rulesDesc2, rulesDesc3, rulesDesc4];
  },
  hasChat: false,
  Line: HandsLine,
  outcome: ({ board }) => `Score ${scoreOf(board).join(' - ')}`,
  Board: Hands,
};

/** Three rounds, in which both choose at once. */
export default function RockPaperScissors({ route }: ScreenProps<'RockPaperScissors'>) {
  return <DuelScreen game={game} params={route.params} />;
}

import type { ScreenProps } from '../../shared/open/names';
import { Picture } from '../../shared/ui/pictures/Picture';
import { useTexts } from '../../shared/words/texts';
import { DuelScreen } from '../duel/DuelScreen';
import type { Duel, DuelGame } from '../duel/game';
import { Line, TurnLine } from '../duel/Line';
import { Firing } from './Firing';
import { howToPlay } from './howToPlay';
import { look } from './look';
import { Placement } from './Placement';
import type { Board, Move } from './rules';
import { rules } from './rules';
import * as texts from './texts';

const pieces = ['explode', 'rocket', 'boat2Lying', 'explode', 'boat3Lying', 'rocket'] as const;

const game: DuelGame<Board, Move> = {
  ...rules,
  script: 'battleShip',
  page: 'BattleShip',
  look,
  tints: ['rgb(70, 150, 255)', 'rgb(0, 200, 190)'],
  pieces: pieces.map((name, place) => (
    <Picture key={place} name={`Tovregame/Battleship/${name}`} size={44} />
  )),
  texts: texts.Battleship,
  howToPlay,
  hasChat: true,
  late: [19, 10],
  Line: SeaLine,
  Board: ({ duel, onMove }) =>
    duel.turn === 'both' ? (
      <Placement duel={duel} onMove={onMove} />
    ) : (
      <Firing duel={duel} onMove={onMove} />
    ),
};

/** What is to be done, and what the last shot has hit. */
function SeaLine({ duel }: { duel: Duel<Board> }) {
  const words = useTexts(texts.Battleship);
  const { board, turn, me, other } = duel;
  if (turn === 'both') {
    const isReady = board.playersReady.includes(me.idUser);
    const waits = `${words.waitingFor} ${other.pseudo}...`;
    return <Line text={isReady ? waits : words.placeShip} calls={!isReady} />;
  }
  if (board.rocket) return <Line text="..." />;
  if (board.wasHit !== null) return <Line text={board.wasHit ? words.hit : words.missed} />;
  return <TurnLine duel={duel} />;
}

/** Two fleets on two waters, which neither sees of the other. */
export default function Battleship({ route }: ScreenProps<'Battleship'>) {
  return <DuelScreen game={game} params={route.params} />;
}

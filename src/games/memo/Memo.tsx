import type { ScreenProps } from '../../shared/open/names';
import type { RoomGame } from '../room/game';
import { RoomScreen } from '../room/RoomScreen';
import { Board, Header, PadPiece, Result } from './Board';
import type { Memo as Table, MemoPlay } from './rules';
import { memoRules, pads } from './rules';
import * as texts from './texts';

const sizes = [44, 38, 30, 46];
const pieces = pads.map(({ name, color }, place) => (
  <PadPiece key={name} name={name} color={color} size={sizes[place]!} />
));

const memo: RoomGame<Table, MemoPlay> = {
  ...memoRules,
  script: 'memo',
  look: {
    ground: ['rgb(21, 0, 220)', 'rgb(91, 0, 96)'],
    strong: 'rgb(255,216,77)',
    ink: 'rgb(52,0,92)',
  },
  texts: texts.Memo,
  pieces,
  Board,
  Header,
  Result,
};

/** Repeats a row of colours that grows, alone or with up to nine others. */
export default function Memo({ route }: ScreenProps<'Memo'>) {
  return <RoomScreen game={memo} params={route.params} />;
}

import type { ScreenProps } from '../../shared/open/names';
import { Picture } from '../../shared/ui/pictures/Picture';
import type { RoomGame } from '../room/game';
import { RoomScreen } from '../room/RoomScreen';
import { Board, Header } from './Board';
import { howToPlay } from './howToPlay';
import { colors, look } from './look';
import type { Veva as Table, VevaPlay } from './rules';
import { vevaRules } from './rules';
import * as texts from './texts';

const veva: RoomGame<Table, VevaPlay> = {
  ...vevaRules,
  script: 'veva',
  look,
  texts: texts.Veva,
  pieces: colors.map(({ sprite }, place) => (
    <Picture key={sprite} name={sprite} size={[44, 38, 30, 46, 34, 28][place]} />
  )),
  howToPlay,
  Board,
  Header,
  winsOnBoard: true,
};

/** Two to six walk through an arena and shoot, each for themselves or in teams of two. */
export default function Veva({ route }: ScreenProps<'Veva'>) {
  return <RoomScreen game={veva} params={route.params} />;
}

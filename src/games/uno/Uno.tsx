import type { ScreenProps } from '../../shared/open/names';
import type { RoomGame } from '../room/game';
import { RoomScreen } from '../room/RoomScreen';
import { Board, Header } from './Board';
import { howToPlay } from './howToPlay';
import { look } from './look';
import type { Uno as Table, UnoPlay } from './rules';
import { unoRules } from './rules';
import * as texts from './texts';
import { UnoCard } from './UnoCard';

const uno: RoomGame<Table, UnoPlay> = {
  ...unoRules,
  script: 'uno',
  look,
  texts: texts.Uno,
  pieces: ['7B', 'Plus2R', 'Plus4', 'skipV', '3Y'].map((code, place) => (
    <UnoCard key={code} code={code} width={[30, 26, 32, 24, 28][place]} />
  )),
  howToPlay,
  Board,
  Header,
};

/** Two to four try to get rid of their cards. */
export default function Uno({ route }: ScreenProps<'Uno'>) {
  return <RoomScreen game={uno} params={route.params} />;
}

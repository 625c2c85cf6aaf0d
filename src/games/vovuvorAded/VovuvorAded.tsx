import type { ScreenProps } from '../../shared/open/names';
import { Picture } from '../../shared/ui/pictures/Picture';
import type { RoomGame } from '../room/game';
import { RoomScreen } from '../room/RoomScreen';
import { Board, Header } from './Board';
import { howToPlay } from './howToPlay';
import { look, vehicles, vehicleTypes } from './look';
import type { Vovuvor, VovuvorPlay } from './rules';
import { vovuvorAdedRules } from './rules';
import * as texts from './texts';

const vovuvorAded: RoomGame<Vovuvor, VovuvorPlay> = {
  ...vovuvorAdedRules,
  script: 'vovuvorAded',
  look,
  texts: texts.VovuvorAded,
  pieces: vehicleTypes.map((type, place) => (
    <Picture key={type} name={vehicles[type].picture} size={[44, 40, 38, 46, 44, 50][place]} />
  )),
  howToPlay,
  Board,
  Header,
  winsOnBoard: true,
};

/** One against one or two against two, with vehicles on four lanes. */
export default function VovuvorAded({ route }: ScreenProps<'VovuvorAded'>) {
  return <RoomScreen game={vovuvorAded} params={route.params} />;
}

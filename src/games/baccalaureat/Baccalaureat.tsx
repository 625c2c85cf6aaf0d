import { useState } from 'react';
import type { ScreenProps } from '../../shared/open/names';
import type { RoomGame, TableProps } from '../room/game';
import { RoomScreen } from '../room/RoomScreen';
import { look } from './look';
import { End, RoundRanking } from './Ranking';
import { Header, Opening } from './Round';
import type { BacPlay } from './rules';
import { bacRules } from './rules';
import { Settings } from './Settings';
import type { Bac } from './table';
import * as texts from './texts';
import { Correction, Votes } from './Votes';
import { Watched, Words } from './Words';

const bac: RoomGame<Bac, BacPlay> = {
  ...bacRules,
  script: 'bac',
  look,
  texts: texts.Baccalaureat,
  Home: Settings,
  Opening,
  Board,
  Header,
  End,
};

function Board({ room, tell }: TableProps<Bac, BacPlay>) {
  const { phase } = room.table;
  if (phase === 'words') return <Words room={room} tell={tell} />;
  if (phase === 'correction') return <Correction room={room} />;
  if (phase === 'votes') return <Votes room={room} tell={tell} />;
  return <RoundRanking room={room} />;
}

/** Friends look for words with the same letter, and judge each other's. */
export default function Baccalaureat({ route }: ScreenProps<'Baccalaureat'>) {
  const watched = useState(0);
  return (
    <Watched value={watched}>
      <RoomScreen game={bac} params={route.params} />
    </Watched>
  );
}

import type { ScreenProps } from '../../shared/open/names';
import type { RoomGame } from '../room/game';
import { RoomScreen } from '../room/RoomScreen';
import { Again } from './Again';
import { Board, Header } from './Board';
import { look } from './look';
import { titlesOf } from './names';
import { PresidentCard } from './PresidentCard';
import type { President as Table, PresidentPlay } from './rules';
import { lastCard, presidentRules } from './rules';
import * as texts from './texts';

const president: RoomGame<Table, PresidentPlay> = {
  ...presidentRules,
  script: 'president',
  look,
  texts: texts.President,
  pieces: ['RC', 'XP', 'ZN', '7T', 'YR'].map((code, place) => (
    <PresidentCard key={code} code={code} width={[30, 26, 32, 24, 28][place]} />
  )),
  howToPlay(language) {
    const words = texts.President[language];
    const { rules, rules1, rules2, rules3, rules4, rules5, rules6, rules7 } = words;
    return [rules, rules1, rules2, rules3, rules4, rules5, rules6, rules7];
  },
  Board,
  Header,
  Again,
  lastCard,
  places({ table }, language) {
    const titles = titlesOf(table.winners.length, texts.President[language]);
    return table.winners.map((idUser, place) => ({ idUser, title: titles[place]! }));
  },
};

/** Two to six try to be the first without cards; the first and the last pay for it next time. */
export default function President({ route }: ScreenProps<'President'>) {
  return <RoomScreen game={president} params={route.params} />;
}

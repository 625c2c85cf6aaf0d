import type { ScreenProps } from '../../shared/open/names';
import { useHeader } from '../../shared/stack/useHeader';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { gameName, gameOf } from '../../shared/ui/games';
import { Leaderboards } from './Leaderboards';
import * as texts from './texts';

/** Who wins most at a game. */
export default function TovreGameRanks({ route }: ScreenProps<'TovreGameRanks'>) {
  const { type } = route.params;
  const { ranks, desc } = useTexts(texts.TovreGameRanks);
  const game = gameOf(type);
  const name = gameName(type, useLanguage());
  useHeader({ title: `${name} ${ranks}` });
  const color = game?.ranksColor ?? game?.color ?? 'rgb(16, 27, 39)';

  return (
    <Leaderboards
      name={name}
      colors={[color, color]}
      pill={color}
      monthly={desc}
      path="/app/games/tovregameActions.php"
      fields={{ action: 'getRanks', game: type }}
    />
  );
}

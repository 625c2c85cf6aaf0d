import { useHeader } from '../../shared/stack/useHeader';
import { useTexts } from '../../shared/words/texts';
import { Leaderboards } from './Leaderboards';
import * as texts from './texts';

/** Who knows most of the day's quiz. */
export default function QuizzRanks() {
  const { title } = useTexts(texts.QuizzRanks);
  useHeader({ title });
  return (
    <Leaderboards
      name="VQuizz"
      colors={['rgb(66,83,137)', 'rgb(45, 92, 16)']}
      pill="rgb(56, 87, 76)"
      path="/app/games/quizzActions.php"
      fields={{ type: 'getRanks' }}
    />
  );
}

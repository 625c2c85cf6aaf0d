import { useLanguage, useTexts } from '../../shared/words/texts';
import { End } from '../play/End';
import type { Me } from '../play/answering';
import type { Party } from './evening';
import { prizes, rankIn } from './evening';
import { evening } from './looks';
import * as texts from './texts';
import { ordinal } from './texts';

interface EveningEndProps {
  me: Me;
  party: Party;
  onLeave: () => void;
}

/** The final ranking, and what the member has won. */
export function EveningEnd({ me, party, onLeave }: EveningEndProps) {
  const { finished, noWin, win1, win2, win3 } = useTexts(texts.BlindTest);
  const language = useLanguage();
  const rank = rankIn(party, me);
  const won = [win1, win2, win3][rank - 1] ?? noWin;
  return (
    <End
      kind={evening}
      me={me}
      party={party}
      result={rank ? `${finished} ${ordinal(rank, language)}, ${won}` : undefined}
      prizes={prizes}
      onLeave={onLeave}
    />
  );
}

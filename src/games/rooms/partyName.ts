import type { WaitingPlayer } from '../../shared/state/home';
import type { Language } from '../../shared/words/texts';
import { gameName, gameOf, inLanguage } from '../../shared/ui/games';

/** What somebody waits for, as the list of waiting players calls it. */
export function partyName(
  { game, partyType, dataQuizz }: Pick<WaitingPlayer, 'game' | 'partyType' | 'dataQuizz'>,
  language: Language,
): string {
  const listed = gameOf(game)?.listedAs;
  const name = listed ? inLanguage(listed, language) : gameName(game, language, dataQuizz?.title);
  const kind = kinds[game]?.[language][partyType === 2 ? 1 : 0];
  return kind ? `${name} (${kind})` : name;
}

/** What can be played alone or in teams. */
export const kinds: Record<string, Record<Language, [alone: string, inTeams: string]> | undefined> =
  {
    veva: { FR: ['chacun pour soi', 'en équipe'], EN: ['free for all', 'in teams'] },
    vovuvoraded: { FR: ['1vs1', '2vs2'], EN: ['1vs1', '2vs2'] },
  };

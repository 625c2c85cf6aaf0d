import type { Read } from '../../shared/net/shapes';
import { id, list, number, record, text } from '../../shared/net/shapes';
import { quizQuestion } from '../../shared/state/quizQuestion';

/** Whatever is asked of the service for the day's quiz, by its `type`. */
export const path = '/app/games/quizzActions.php';

/** A question with four answers, in the quiz of the day and in that of the week. */
export const asked = { ...quizQuestion, category: text };
export const Question = record({ id, ...asked });
export type Question = Read<typeof Question>;

export const Home = record({ remainParty: number });
export const Questions = record({ dataQuestions: list(Question) });
export const Categories = record({ dataCategory: list(text) });

/** As the service names them, with a sticker each. */
export const categories = [
  ['art', '🎨'],
  ['amour', '💘'],
  ['animaux', '🦊'],
  ['beaute', '💄'],
  ['celebrité', '🌟'],
  ['capitales', '🏛️'],
  ['films', '🎬'],
  ['geographie', '🌍'],
  ['histoire', '📜'],
  ['humour', '😂'],
  ['informatique', '💻'],
  ['jeux', '🎲'],
  ['mangas', '🍥'],
  ['marques', '🏷️'],
  ['musique', '🎧'],
  ['nature', '🌿'],
  ['nourritures', '🍕'],
  ['pop culture', '🍿'],
  ['rap', '🎤'],
  ['sciences', '🔬'],
  ['series', '📺'],
  ['sports', '⚽'],
  ['technologies', '🤖'],
  ['voitures', '🚗'],
] as const;

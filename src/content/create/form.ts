import type { Gif } from '../../shared/media/gifs';
import type { Draft } from '../../shared/state/contentSignals';
import type { Media } from '../../platform/media.types';

export type Kind = Draft['typeContent'];
/** `open`: public too, without the member having said so. */
export type Visibility = 'open' | 'public' | 'private' | 'anonymous';
export type Duration = '0' | 'day' | 'week' | 'month';

/** A pair of emojis, or a bar that carries a single one. */
export interface Reaction {
  kind: 'pair' | 'bar';
  /** The number of the pack or of the emoji; 0: thumbs. */
  chosen: number;
}

/** What a member fills in. The photo or video and the voice have hooks of their own. */
export interface Form {
  kind: Kind;
  subject: string;
  answers: readonly string[];
  photos: readonly (Media | null)[];
  photosNumber: number;
  gif: Gif | null;
  reaction: Reaction;
  /** Id of one of the member's colours; 0: none. */
  color: number;
  visibility: Visibility;
  duration: Duration;
}

export const emptyForm: Form = {
  kind: 'opinion',
  subject: '',
  answers: ['', '', '', '', '', ''],
  photos: [null, null, null, null],
  photosNumber: 2,
  gif: null,
  reaction: { kind: 'pair', chosen: 0 },
  color: 0,
  visibility: 'open',
  duration: '0',
};

/** One field more than the member has filled. */
export function shownAnswers(answers: readonly string[]): number {
  const last = answers.findLastIndex((answer) => answer.trim() !== '');
  return Math.min(Math.max(last + 2, 2), answers.length);
}

/** A smaller number drops the photos that no longer have a place. */
export function withPhotosNumber(form: Form, photosNumber: number): Form {
  const photos = form.photos.map((photo, place) => (place < photosNumber ? photo : null));
  return { ...form, photosNumber, photos };
}

export function replaced<Item>(items: readonly Item[], place: number, item: Item): Item[] {
  return items.map((each, index) => (index === place ? item : each));
}

export function withDraft(form: Form, draft: Draft): Form {
  const { typeContent: kind, subject } = draft;
  if (kind !== 'poll') return { ...form, kind, subject };
  const { answer1, answer2, answer3, answer4, answer5, answer6 } = draft;
  const answers = [answer1, answer2, answer3, answer4, answer5, answer6];
  return { ...form, kind, subject, answers };
}

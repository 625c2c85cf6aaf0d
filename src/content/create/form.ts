import type { Gif } from '../../shared/media/gifs';
import type { Draft } from '../../shared/state/drafts';
import type { Media } from '../../platform/media.types';
import type { Clip } from '../../platform/recording';
import { tooLong } from '../../shared/words/counts';
import type { Language } from '../../shared/words/texts';
import type { Published } from '../options/openOptions';

export type Kind = Draft['typeContent'];
export type Visibility = Draft['visibility'];
export type Duration = Draft['duration'];
export type Reaction = Draft['reaction'];

/** What a member fills in. */
export interface Form {
  kind: Kind;
  subject: string;
  answers: readonly string[];
  photos: readonly (Media | null)[];
  photosNumber: number;
  /** The photo or video that goes with any other kind than a duel. */
  media: Media | null;
  voice: Clip | null;
  gif: Gif | null;
  reaction: Reaction;
  /** Id of one of the member's colours; 0: none. */
  color: number;
  visibility: Visibility;
  duration: Duration;
  /** The content that it continues. */
  continued: Published | null;
}

export const emptyForm: Form = {
  kind: 'opinion',
  subject: '',
  answers: ['', '', '', '', '', ''],
  photos: [null, null, null, null],
  photosNumber: 2,
  media: null,
  voice: null,
  gif: null,
  reaction: { kind: 'pair', chosen: 0 },
  color: 0,
  visibility: 'open',
  duration: '0',
  continued: null,
};

/**
 * The content that it comes to stand under. What is signed and what isn't never stand in one thread: each
 * would tell who wrote the other.
 */
export const continuedBy = ({ continued, visibility }: Form) =>
  continued?.anonymous === (visibility === 'anonymous') ? continued : null;

/** In characters. */
export const longest = { subject: 500, answer: 100 };

/** By how much the first text that is too long is so; null when all fit. */
export function excessIn({ kind, subject, answers }: Form, language: Language): string | null {
  const found =
    kind === 'poll' ? answers.map((text) => tooLong(text, longest.answer, language)) : [];
  return tooLong(subject, longest.subject, language) ?? found.find(Boolean) ?? null;
}

export const filesIn = ({ media, voice, photos }: Pick<Form, 'media' | 'voice' | 'photos'>) =>
  [media, voice, ...photos].filter(Boolean).length;

/** Something would be lost with it. */
export function isBegun({ kind, subject, answers, media, voice, gif, photos }: Form): boolean {
  const texts = kind === 'poll' ? [subject, ...answers] : [subject];
  return texts.some((text) => text.trim()) || [media, voice, gif, ...photos].some(Boolean);
}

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

import { recentSearches } from '../../shared/state/recentSearches';
import type { DataUser } from '../../shared/state/records';
import { removeTexts, writeTexts } from '../../platform/storage';

const key = 'user_recents_search';

/** Puts a member who was opened from the results before the others. */
export function rememberUser(user: DataUser): void {
  const others = recentSearches.get().filter(({ id }) => id !== user.id);
  const value = [user, ...others];
  recentSearches.set(value);
  void writeTexts({ [key]: JSON.stringify(value) });
}

export function forgetUsers(): void {
  recentSearches.clear();
  void removeTexts(key);
}

/** The words searched for, the latest first; each stands there once, however it was written. */
export function withWords(words: readonly string[], text: string): readonly string[] {
  const latest = text.trim();
  if (!latest) return words;
  return [latest, ...words.filter((each) => each.toLowerCase() !== latest.toLowerCase())];
}

import type { ContentNamed } from '../../shared/state/ids';
import { isNamed } from '../../shared/state/ids';
import { sharedValue } from '../../shared/basics/sharedValue';
import { signal } from '../../shared/basics/signal';
import { perStay } from '../../shared/net/session';
import type { DataContent, FavoriteUser } from '../../shared/state/records';

/** The member's favourites, where the star on a card or a profile changes them too. */
export const keptContents = perStay(sharedValue<readonly DataContent[]>([]));
export const keptUsers = perStay(sharedValue<readonly FavoriteUser[]>([]));

/** Somebody has got a star on their profile, which knows less of them than the list shows. */
export const userKept = signal();

export const dropContent = (gone: ContentNamed) =>
  keptContents.set(keptContents.get().filter((content) => !isNamed(content, gone)));
export const dropUser = (id: string) =>
  keptUsers.set(keptUsers.get().filter((user) => user.id !== id));

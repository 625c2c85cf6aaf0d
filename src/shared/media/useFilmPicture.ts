import { useEffect, useSyncExternalStore } from 'react';
import { sharedValue } from '../basics/sharedValue';
import { filmHosts, videoFolder } from '../net/medias';
import { postForm } from '../net/requests';
import { perStay } from '../net/session';
import { recentsPage, recentsStep } from '../state/feedPages';

/**
 * What shows a film that another member has sent, by the address of its folder; empty while nobody knows
 * whether the service keeps it.
 */
export function useFilmPicture(folder: string, kind: 'still' | 'preview' = 'preview'): string {
  const read = () => videoFolder[kind](folder);
  const picture = useSyncExternalStore(filmHosts.watch, read, read);
  const isUnknown = folder !== '' && picture === '';
  useEffect(() => {
    if (isUnknown) void seekFilms();
  }, [isUnknown]);
  return picture;
}

const isSought = perStay(sharedValue(false));
/** Among so many contents there is a film, if there are any. */
const enough = 100;

/** With each film of its own the service tells where they lie, but the first screens may have shown none. */
export async function seekFilms(): Promise<void> {
  if (isSought.get()) return;
  isSought.set(true);
  const seen: string[] = [];
  for (let offset = 0; offset < enough; offset += recentsStep) {
    if (filmHosts.get().length > 0) return;
    const reply = await postForm(recentsPage(offset, offset ? seen : '0'));
    // Without an answer the next film may ask again.
    if (reply.outcome !== 'done') return isSought.set(false);
    if (reply.data.lastContents.length === 0) return;
    seen.push(...reply.data.lastContents.map(({ index }) => index));
  }
}

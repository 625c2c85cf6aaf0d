import { getMediaURL } from '../../shared/net/medias';
import { showPictures } from '../../shared/media/showPictures';
import { EntryFooter } from './EntryFooter';
import type { Entry } from './records';

export interface Voting {
  /** They haven't voted yet. */
  mayVote: boolean;
  onVoted: (entry: Entry) => void;
}

/** Opens the photos at full size, each with whose it is and what can be done with it. */
export function viewEntries(entries: Entry[], start: number, voting?: Voting): void {
  showPictures(
    entries.map(({ photo }) => getMediaURL('events/vuzidirizo_medias/', photo)),
    {
      start,
      footer: (place) => (
        <EntryFooter key={entries[place]!.id} entry={entries[place]!} voting={voting} />
      ),
    },
  );
}

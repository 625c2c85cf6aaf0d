import { useState } from 'react';
import { useAwaited } from '../../shared/ask/useAwaited';
import { isBirthday } from '../../shared/basics/birthday';
import { contentKey } from '../../shared/state/ids';
import type { DataContent } from '../../shared/state/records';
import type { ListView } from '../../shared/lists/usePagedList';
import type { ContentsFilter, PhotoEntry, Profile } from '../records';
import type { Relation } from '../relation';
import { isLocked, isOpen } from '../relation';
import type { Access, Vote } from './lists';
import { nothing, useActivity, useContents, usePhotos, useQuestions } from './lists';

/** A row of the photo contest holds three entries. */
export type Row = DataContent | Vote | PhotoEntry[];

export const tabNames = ['contents', 'questions', 'activity', 'photos'] as const;

interface Source {
  profile: Profile;
  relation: Relation;
  filter: ContentsFilter;
  onFirstContents: () => void;
  onPhotos: (photos: PhotoEntry[]) => void;
}

/** What a profile lists. Questions and activity are asked for when their tab is first opened. */
export function useTabs({ profile, relation, filter, onFirstContents, onPhotos }: Source) {
  const [page, setPage] = useState(0);
  const [seen, setSeen] = useState(new Set([0]));
  const [access, setAccess] = useState<Access | null>(null);

  const { id, nbContentsUser, birthdateInt } = profile;
  const answered = profile.stats?.answered ?? 0;
  const isVisible = isOpen(profile) && !profile.beenBlocked;
  const hasPosted = isVisible && nbContentsUser + answered > 0;
  const hasPhotos = isVisible && profile.vuzidirizoUser > 0;

  const contents = useContents(id, hasPosted, filter, onFirstContents);
  const questions = useQuestions(id, isVisible && seen.has(1));
  const activity = useActivity(id, isVisible && seen.has(2), setAccess);
  useAwaited(['user_accept_activity'], () => {
    if (access?.statusAskActivity) activity.catchUp();
  });
  const photos = usePhotos(id, hasPhotos, onPhotos);

  const lists: ListView<Row>[] = [
    hasPosted ? contents : nothing,
    questions,
    activity,
    hasPhotos ? { ...photos, rows: inThrees(photos.rows) } : nothing,
  ];

  const isClosed = isLocked(profile, relation);
  return {
    page,
    turnTo(next: number) {
      setPage(next);
      if (!seen.has(next)) setSeen(new Set(seen).add(next));
    },
    list: isClosed ? nothing : lists[page]!,
    /** There is nothing to ask for: only the profile itself can tell whether there is by now. */
    isBare: !isOpen(profile) || (!isClosed && lists[page] === nothing),
    /** How many rows each tab would have; null before that is known. */
    counts: [
      nbContentsUser,
      answered,
      activity.status === 'ready' ? activity.rows.length : null,
      profile.vuzidirizoUser,
    ],
    access,
    setAsked: (statusAskActivity: boolean) =>
      setAccess((now) => now && { ...now, statusAskActivity }),
    renewActivity: () => void activity.renew(),
    photos,
    isBirthday: contents.status === 'ready' && birthdateInt !== null && isBirthday(birthdateInt),
  };
}

export function keyOfRow(row: Row): string {
  if (Array.isArray(row)) return `photos/${row[0]?.id}`;
  return 'dateFR' in row ? `vote/${row.index}` : contentKey(row);
}

function inThrees<Item>(items: Item[]): Item[][] {
  return items.flatMap((_, place) => (place % 3 ? [] : [items.slice(place, place + 3)]));
}

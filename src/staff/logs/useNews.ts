import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { postForm } from '../../shared/net/requests';
import { getState, useStore } from '../../shared/state/store';
import type { Glance, News, NewsKind } from './news';
import { news, newsKinds, ofFlagged, ofRoom } from './news';

export interface Passing {
  kind: NewsKind;
  glances: Glance[];
}

const registrationCounts = 5000;
const everySoOften: readonly [NewsKind, number][] = [
  ['connected', 60_000],
  ['lives', 80_000],
  ['flagged', 900_000],
];

/**
 * What has just happened, for a few seconds each: one thing at a time over the figures, alerts over
 * everything. `registrations` counts the moments at which somebody joined.
 */
export function useNews(
  registrations: number,
): [passing: Passing[], end: (kind: NewsKind) => void] {
  const [passing, setPassing] = useState<Passing[]>([]);
  const stats = useStore((state) => state.adminReducer.stats);
  const before = useRef(stats);

  const bring = useEffectEvent(async (kind: NewsKind) => {
    const { ask, isAlert }: News = news[kind];
    const isFree = (now: Passing[]) =>
      isAlert || now.every((other) => (news[other.kind] as News).isAlert);
    if (!isFree(passing)) return;
    const reply = ask && (await postForm(ask));
    // A wall tells what it knows; the figures stay until it does.
    if (reply && reply.outcome !== 'done') return;
    const glances = reply?.data ?? knownOf(kind);
    if (glances.length === 0) return;
    setPassing((now) =>
      isFree(now) ? [...now.filter((other) => other.kind !== kind), { kind, glances }] : now,
    );
  });

  useEffect(() => {
    for (const kind of newsKinds) {
      const { figure }: News = news[kind];
      if (figure && stats[figure] > before.current[figure]) void bring(kind);
    }
    before.current = stats;
  }, [stats]);

  useEffect(() => {
    if (registrations === 0) return undefined;
    const soon = setTimeout(() => void bring('newcomers'), registrationCounts);
    return () => clearTimeout(soon);
  }, [registrations]);

  useEffect(() => {
    const rounds = everySoOften.map(([kind, pause]) => setInterval(() => void bring(kind), pause));
    return () => rounds.forEach(clearInterval);
  }, []);

  return [passing, (kind) => setPassing((now) => now.filter((other) => other.kind !== kind))];
}

/** What needn't be asked for. */
function knownOf(kind: NewsKind): Glance[] {
  const { tovreLiveReducer, adminReducer } = getState();
  return kind === 'lives'
    ? tovreLiveReducer.tovreLiveRooms.map(ofRoom)
    : adminReducer.stats.registeredAFDatas.map(ofFlagged);
}

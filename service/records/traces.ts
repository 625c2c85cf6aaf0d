import { DAY } from '../time';
import { perWorld } from '../world/perWorld';
import { Luck } from '../world/random';
import type { Grade, Member } from '../world/types';
import type { World } from '../world/world';
import { hasGrade, isGhostTo } from './grades';

/** What members do to each other without a word, and may learn of by a grade. */
type TraceKind = 'visit' | 'unfollow' | 'block' | 'favourite' | 'screenshot' | 'vov';

export interface Trace {
  id: number;
  kind: TraceKind;
  from: number;
  to: number;
  /** Each time it happened, latest first. */
  dates: number[];
  isSeen: boolean;
}

/** The least grade that tells a member who did it. */
export const knownFrom: Record<TraceKind, Grade> = {
  visit: 'premium',
  unfollow: 'detective',
  block: 'detective',
  favourite: 'vip',
  screenshot: 'detective',
  vov: 'vip',
};

/** How many of each kind the sample's main members find. */
const sample: Record<TraceKind, number> = {
  visit: 14,
  unfollow: 4,
  block: 1,
  favourite: 6,
  screenshot: 2,
  vov: 9,
};

const traces = perWorld((world) => {
  const luck = new Luck(61);
  const others = world.samples.map(({ id }) => id).filter((id) => id > 104);
  return ['camille', 'hugo', 'nora', 'awa.officiel'].flatMap((pseudo) =>
    Object.entries(sample).flatMap(([kind, count]) =>
      luck.some(others, count).map((from): Trace => {
        const times = kind === 'visit' || kind === 'vov' ? luck.between(1, 9) : 1;
        const dates = Array.from({ length: times }, () => luck.between(0, 40 * DAY));
        return {
          id: world.nextId('trace'),
          kind: kind as TraceKind,
          from,
          to: world.sample(pseudo).id,
          dates: dates.sort((one, other) => one - other).map((age) => Date.now() - age),
          isSeen: true,
        };
      }),
    ),
  );
});

export function leaveTrace(world: World, kind: TraceKind, from: number, to: number): void {
  const all = traces(world);
  const same = all.find((each) => each.kind === kind && each.from === from && each.to === to);
  const trace = same ?? { id: world.nextId('trace'), kind, from, to, dates: [], isSeen: false };
  if (!same) all.push(trace);
  trace.dates.unshift(Date.now());
  trace.isSeen = false;
}

/** It has been taken back. */
export function removeTrace(world: World, kind: TraceKind, from: number, to: number): void {
  const all = traces(world);
  const place = all.findIndex((each) => each.kind === kind && each.from === from && each.to === to);
  if (place >= 0) all.splice(place, 1);
}

/** Whether a member has ever done it, to whomever. */
export const hasLeftTrace = (world: World, kind: TraceKind, by: number): boolean =>
  traces(world).some((each) => each.kind === kind && each.from === by);

/**
 * What was done to a member, or by one; the latest first. Of who is apart from them they learn of blocks
 * alone. Whoever may not know who it was sees nothing vanish with a block, which would tell them.
 */
export function tracesOf(world: World, kind: TraceKind, of: Partial<Pick<Trace, 'from' | 'to'>>) {
  const member = world.members.get(of.to ?? of.from ?? 0);
  return traces(world)
    .filter((each) => each.kind === kind && (each.from === of.from || each.to === of.to))
    .filter(({ from, to, dates }) => {
      if (kind === 'block' || !member) return true;
      const isHidden = to === member.id && !hasGrade(member, knownFrom[kind]);
      return !world.areApart(
        member,
        from === member.id ? to : from,
        isHidden ? dates[0] : undefined,
      );
    })
    .sort((one, other) => other.dates[0]! - one.dates[0]!);
}

/** Who came to see a member, as far as they let themselves be seen. */
export const visitsTo = (world: World, member: Member) =>
  tracesOf(world, 'visit', { to: member.id }).filter(
    ({ from }) => !isGhostTo({ world, member }, world.person(from)),
  );

export const newVisits = (world: World, member: Member) =>
  visitsTo(world, member).filter(({ isSeen }) => !isSeen);

import type { SoundInfo } from '../../shared/state/records';

interface Holder {
  bought: string[];
  /** Any grade, and one of the two highest. */
  hasGrade: boolean;
  hasHighGrade: boolean;
}

/** What a member may do with a sound. */
export function soundAccess({ id, type }: SoundInfo, holder: Holder): 'use' | 'buy' | 'reserved' {
  if (type === 1) return holder.bought.includes(id) ? 'use' : 'buy';
  const free = (type === 2 && holder.hasGrade) || (type === 3 && holder.hasHighGrade);
  return free ? 'use' : 'reserved';
}

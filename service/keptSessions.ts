import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import type { World } from './world/world';

/** The latest ones: some are of accounts that nobody will ever ask for again. */
const MOST = 200;

/**
 * Who was signed in when the service ended. The members of the sample are there again, and stay signed
 * in; of all others nothing is left: their sessions are nobody's.
 */
export function recallSessions(world: World, file: string): void {
  for (const [token, id] of read(file)) {
    const member = world.members.get(id);
    if (member) member.isPlayed = false;
    world.sessions.set(token, member ? id : 0);
  }
}

export function keepSessions(world: World, file: string): void {
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, JSON.stringify([...world.sessions].slice(-MOST)));
}

function read(file: string): [string, number][] {
  try {
    return JSON.parse(readFileSync(file, 'utf8')) as [string, number][];
  } catch {
    return [];
  }
}

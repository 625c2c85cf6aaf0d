import assert from 'node:assert/strict';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, test } from 'node:test';
import { keepSessions, recallSessions } from './keptSessions';
import { newMember } from './world/create';
import { sampleWorld } from './world/sample';

const folder = mkdtempSync(join(tmpdir(), 'rozider-'));
after(() => rmSync(folder, { recursive: true }));

test('a member of the sample stays signed in when the service is started anew, nobody else', () => {
  const file = join(folder, 'kept', 'sessions.json');
  const world = sampleWorld();
  const newcomer = newMember(200, 'zoe.b', '');
  world.members.set(200, newcomer);
  const [camille, zoe] = [world.sample('camille'), newcomer].map((member) => ({
    id: member.id,
    token: world.openSession(member),
  }));
  keepSessions(world, file);

  const next = sampleWorld();
  recallSessions(next, file);
  assert.equal(next.signedIn(camille!.id, camille!.token)?.pseudo, 'camille');
  // Whoever bears the number now is somebody else.
  next.members.set(200, newMember(200, 'tom.b', ''));
  assert.equal(next.signedIn(zoe!.id, zoe!.token), undefined);
  for (const { timers } of [world, next]) timers.end();
});

import assert from 'node:assert/strict';
import { test } from 'node:test';
import { announce } from './announce';
import type { Clip, Microphone } from './recording';
import { recordWith } from './recording';
import { records } from './standIn';

const clip: Clip = { uri: 'file:clip', name: 'vocal.m4a', type: 'audio/mp4', milliseconds: 10 };

/** A microphone that opens when told to, and knows whether it listens. */
function fakeMicrophone() {
  const fake = {
    listening: false,
    open: (_answer?: 'refused') => {},
    microphone: (() =>
      new Promise((resolve) => {
        fake.open = (answer) => {
          if (answer) return resolve(answer);
          fake.listening = true;
          resolve({
            async end() {
              fake.listening = false;
              return clip;
            },
          });
        };
      })) as Microphone,
  };
  return fake;
}

test('a recording gives its clip, once', async () => {
  const fake = fakeMicrophone();
  const recording = recordWith(fake.microphone);
  fake.open();
  assert.equal(await recording.started, 'recording');
  assert.deepEqual(await Promise.all([recording.stop(), recording.stop()]), [clip, clip]);
  assert.equal(fake.listening, false);
});

test('letting go before the microphone opens leaves nothing listening', async () => {
  const fake = fakeMicrophone();
  const recording = recordWith(fake.microphone);
  const stopped = recording.stop();
  fake.open();
  assert.equal(await recording.started, 'released');
  assert.equal(await stopped, null);
  assert.equal(fake.listening, false);
});

test('a refusal is told, and there is nothing to stop', async () => {
  const fake = fakeMicrophone();
  const recording = recordWith(fake.microphone);
  fake.open('refused');
  assert.equal(await recording.started, 'refused');
  assert.equal(await recording.stop(), null);
});

test('nothing is said aloud into an open microphone', async () => {
  const ways: [open: 'refused' | undefined, lets: 'stop' | 'cancel' | undefined][] = [
    [undefined, 'stop'],
    [undefined, 'cancel'],
    ['refused', undefined],
  ];
  for (const [answer, end] of ways) {
    records().announced = [];
    const fake = fakeMicrophone();
    const recording = recordWith(fake.microphone);
    announce('as it opens', false);
    fake.open(answer);
    await recording.started;
    if (end) {
      announce('while it listens', true);
      await recording[end]();
    }
    announce('after it', false);
    assert.deepEqual(records().announced, ['after it']);
  }
});

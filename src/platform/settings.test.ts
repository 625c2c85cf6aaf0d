import assert from 'node:assert/strict';
import { test } from 'node:test';

test('addresses count as they are meant, however they are typed', async () => {
  Object.assign(process.env, {
    EXPO_PUBLIC_SERVER_URL: ' rozider.example/ ',
    EXPO_PUBLIC_SOCKET_URL: 'wss://line.rozider.example',
    EXPO_PUBLIC_TURN_URL: '',
  });
  const { settings } = await import('./settings');
  const { serverURL, socketURL, turnURL } = settings;
  assert.deepEqual(
    [serverURL, socketURL, turnURL],
    ['https://rozider.example', 'wss://line.rozider.example', ''],
  );
});

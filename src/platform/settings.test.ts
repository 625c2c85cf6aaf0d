import assert from 'node:assert/strict';
import { test } from 'node:test';

test('addresses count as they are meant, however they are typed', async () => {
  Object.assign(process.env, {
    EXPO_PUBLIC_SERVER_URL: ' rozider.example/ ',
    EXPO_PUBLIC_SOCKET_URL: 'wss://line.rozider.example',
    EXPO_PUBLIC_TURN_URL: '',
    EXPO_PUBLIC_X_PAGE: 'x.example/rozider',
    EXPO_PUBLIC_ANDROID_QUIZ_APP_PAGE: 'itms-apps://store.example/id1',
  });
  const { settings } = await import('./settings');
  const { serverURL, socketURL, turnURL, officialSocialLinks, quizAppPage } = settings;
  assert.deepEqual(
    [serverURL, socketURL, turnURL, officialSocialLinks.x, quizAppPage],
    [
      'https://rozider.example',
      'wss://line.rozider.example',
      '',
      'https://x.example/rozider',
      'itms-apps://store.example/id1',
    ],
  );
});

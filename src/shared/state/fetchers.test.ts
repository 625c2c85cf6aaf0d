import assert from 'node:assert/strict';
import { afterEach, test } from 'node:test';
import { fetchNotificationsFromAPI } from './fetchers';
import { dispatch, getState } from './store';

const platformFetch = globalThis.fetch;
afterEach(() => {
  globalThis.fetch = platformFetch;
});

test('a notification that is read while the list loads anew stays read', async () => {
  const service = { notif_read: 0 };
  globalThis.fetch = async () => {
    const dataNotifications = [{ id: '1', type: 'user_vov', ...service }];
    const countUnreadNotifications = 1 - service.notif_read;
    await new Promise((resolve) => setTimeout(resolve, 5));
    return new Response(JSON.stringify({ dataNotifications, countUnreadNotifications }));
  };
  await fetchNotificationsFromAPI();
  const loaded = fetchNotificationsFromAPI();
  dispatch({ type: 'NOTIFICATION_MARK_READ', value: '1' });
  service.notif_read = 1;
  await loaded;
  const { notifications, badgeCount } = getState();
  assert.deepEqual(
    notifications.notifications.map(({ notif_read }) => notif_read),
    [true],
  );
  assert.equal(badgeCount.notificationsCount, 0);
});

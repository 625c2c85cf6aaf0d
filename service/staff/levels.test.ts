import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { control, Phone } from '../phone';
import type { Service } from '../server';
import { startService } from '../server';

let service: Service;
let hugo: Phone;
before(async () => {
  service = await startService({ controls: true });
  hugo = await Phone.of('hugo', service);
});
after(() => {
  hugo.line.close();
  return service.close();
});

/** The lowest level that may do each. */
const rights: [level: number, path: string, fields: Record<string, unknown>][] = [
  [2, '/app/admin/utils/servicing.php', { loadHome: 1 }],
  [2, '/app/admin/utils/servicing.php', { setServerStatus: 200 }],
  [2, '/app/admin/utils/servicing.php', { type: 'dm', setValue: true }],
  [2, '/app/cron/cronMaintenance.php', { main: 1 }],
  [1, '/app/admin/utils/settingsAdmin.php', { loadHome: 1 }],
  [1, '/app/admin/social/messages.php', { loadMessages: 1 }],
  [1, '/mobile/secretChatShow.php', {}],
  [3, '/app/admin/economy/paymentsHistory.php', { showLastPayments: 1 }],
  [1, '/app/admin/economy/userGigs.php', { loadHome: 1 }],
  [2, '/app/admin/economy/userGigs.php', { userSearch: 'camille' }],
  [3, '/app/admin/users/userPermissions.php', { setPermission: 1, value: 1, idElseUser: 101 }],
  [1, '/app/admin/users/userIP.php', { loadHome: 1 }],
  [1, '/app/admin/users/userIP.php', { action: 1, ip: '203.0.113.0' }],
  [1, '/app/admin/Logs.php', { loadHome: 1 }],
  [3, '/app/admin/Logs.php', { typeLogs: 'admin' }],
  [3, '/app/admin/stats.php', { loadUsersStat: 1 }],
  [1, '/app/admin/users/ageCenterShow.php', { loadHome: 1 }],
  [1, '/app/admin/users/userProfileReview.php', { idUser: 'null' }],
];

test('each level of the staff does what it may, and members nothing of it', async () => {
  for (const staff of [0, 1, 2, 3]) {
    await control(service, 'member', { username: 'hugo', staff });
    for (const [level, path, fields] of rights) {
      const { statusCode } = await hugo.ask(path, fields);
      assert.equal(statusCode, staff < level ? 403 : 1, `${staff} asks ${path}`);
    }
  }
});

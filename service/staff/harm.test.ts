import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { control, Phone } from '../phone';
import type { Service } from '../server';
import { startService } from '../server';

const account = '/app/admin/users/userProfile.php';
const panel = '/app/admin/utils/servicing.php';

let service: Service;
let nora: Phone;
before(async () => {
  service = await startService({ controls: true });
  await control(service, 'member', { username: 'nora', staff: 3 });
  nora = await Phone.of('nora', service);
  await nora.ask('/app/retrieve_various_infos.php', { mainInfos: 1, userLocalAppVersion: 157 });
});
after(() => {
  nora.line.close();
  return service.close();
});

test('no slip of the staff locks members out', async () => {
  const birth = { setProfileInfos: 1, idUser: 102, type: 'Date de naissance' };
  const required = { type: 'Android' };
  const slips: [path: string, fields: object, code: number][] = [
    [account, { ...birth, value: '02/11/2002' }, 2],
    [account, { ...birth, value: '2001-02-31' }, 2],
    [account, { ...birth, value: '2090-01-01' }, 2],
    [account, { ...birth, value: '2013-02-28' }, 1],
    [panel, { ...required, setRequiredVersion: '9999' }, 2],
    [panel, { ...required, setRequiredVersion: '0' }, 2],
    [panel, { ...required, setRequiredVersion: '150' }, 1],
  ];
  for (const [path, fields, code] of slips) {
    assert.equal((await nora.ask(path, { ...fields })).statusCode, code, JSON.stringify(fields));
  }
});

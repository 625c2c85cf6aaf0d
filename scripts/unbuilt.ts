import './withoutScreens';
import { appStatus } from '../src/app/appStatus';
import { routeLooks } from '../src/app/routeLooks';
import { gates, screens } from '../src/app/routes';
import { sheetKinds, sheets } from '../src/app/sheets/table';
import { tabNames } from '../src/app/tabs/tabNames';

/** Everything that opens a placeholder, or nothing at all. */
const unbuilt = [
  ...Object.entries(appStatus)
    .filter(([name, status]) => name !== 'startingUp' && !gates[status])
    .map(([name]) => `account state ${name}`),
  ...[...tabNames, ...Object.keys(routeLooks)].filter(
    (name) => !(name in screens) && !['TabsStack', 'Modal'].includes(name),
  ),
  ...sheetKinds.filter((kind) => !sheets[kind]),
];

console.log([...unbuilt, unbuilt.length].join('\n'));

import './withoutScreens';
import { routeLooks } from '../src/app/routeLooks';
import { gates, screens } from '../src/app/routes';
import { sheetKinds, sheets } from '../src/app/sheets/table';
import { tabNames } from '../src/app/tabs/tabNames';

/** Everything that opens a placeholder, or nothing at all. */
const accountStates = [-1, 0, 1, 2, 3, 4, 5, 6, 7, 8, 9];
const unbuilt = [
  ...accountStates.filter((state) => !gates[state]).map((state) => `account state ${state}`),
  ...[...tabNames, ...Object.keys(routeLooks)].filter(
    (name) => !(name in screens) && !['TabsStack', 'Modal'].includes(name),
  ),
  ...sheetKinds.filter((kind) => !sheets[kind]),
];

console.log([...unbuilt, unbuilt.length].join('\n'));

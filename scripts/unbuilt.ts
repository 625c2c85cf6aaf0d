import { plannedScreens, plannedSheets } from '../src/shell/planned';

/** Everything that opens a placeholder. */
const unbuilt = [...Object.keys(plannedScreens), ...plannedSheets];

console.log([...unbuilt, unbuilt.length].join('\n'));

import { restart } from './restart';
import { record } from './standIn';

/** Opens the app's page in the phone's store, where members rate it; false when that can't be. */
export async function openStorePage(): Promise<boolean> {
  record('store', 'opened');
  return true;
}

/** Leads to the newest version; in a browser that is there once the page is loaded anew. */
export async function update(): Promise<boolean> {
  await restart();
  return true;
}

import { readText } from '../platform/storage';
import { applyTheme } from '../shared/ui/applyTheme';
import { appStatus } from '../shared/state/appStatus';
import { fetchSoon } from '../shared/open/later';
import { startUp } from '../session/start/startUp';
import { added } from '../shared/open/added';
import { signedIn, signedInAsStaff } from './signedIn';
import { dispatch, getState } from '../shared/state/store';

let entering: Promise<void> | null = null;

/** Finds out where the member belongs, and takes them there. */
export function enter(): Promise<void> {
  entering ??= findWay().finally(() => {
    entering = null;
  });
  return entering;
}

async function findWay(): Promise<void> {
  void readText('theme').then((theme) => applyTheme(theme));
  const firstScreen = fetchFirstScreen();
  const status = await startUp();
  if (status === appStatus.signedIn) {
    if (getState().profileUpdate.userStatus > 0) await fetchSoon(signedInAsStaff);
    await firstScreen;
  }
  if (getState().mainReducer.appStatus === appStatus.startingUp) {
    dispatch({ type: 'SET_APP_STATUS', value: status });
  }
}

/** Who was signed in most likely still is: their first screen comes while the service is asked. */
async function fetchFirstScreen(): Promise<void> {
  if (!(await readText('idUser'))) return;
  await fetchSoon(signedIn, added.screens.Home?.load);
}

void enter();

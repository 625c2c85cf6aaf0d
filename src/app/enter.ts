import { readText } from '../platform/storage';
import { applyTheme } from './applyTheme';
import { appStatus } from './appStatus';
import { fetchScreens } from './lazyScreen';
import { gates, screens, startUp } from './routes';
import { dispatch, getState } from './store/store';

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
  if (status === appStatus.signedIn) await firstScreen;
  if (getState().mainReducer.appStatus === appStatus.startingUp) {
    dispatch({ type: 'SET_APP_STATUS', value: status });
  }
}

/** Who was signed in most likely still is: their first screen comes while the service is asked. */
async function fetchFirstScreen(): Promise<void> {
  if (!(await readText('idUser'))) return;
  // What can't be had now is asked for again by the screen that needs it.
  await fetchScreens(gates[appStatus.signedIn], screens.Home).catch(() => {});
}

void enter();

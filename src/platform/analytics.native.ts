import type * as Analytics from '@react-native-firebase/analytics';
import type { ScreenView } from './analytics.types';
import { settings } from './settings';

export async function reportScreen({ name, previous, params }: ScreenView): Promise<void> {
  await tell(({ getAnalytics, logEvent }) =>
    logEvent(getAnalytics(), 'screen_view', {
      screen_name: name,
      screen_class: name,
      previous_screen: previous,
      params,
    }),
  );
}

/** Empty: nobody any more. */
export async function setAnalyticsUser(idUser: string): Promise<void> {
  await tell(({ getAnalytics, setUserId }) => setUserId(getAnalytics(), idUser || null));
}

type Service = typeof Analytics;

/** Nobody waits for analytics, nor hears of its failures. */
async function tell(act: (service: Service) => unknown): Promise<void> {
  if (!settings.firebase) return;
  try {
    await act(await import('@react-native-firebase/analytics'));
  } catch {
    // The next screen is told all the same.
  }
}

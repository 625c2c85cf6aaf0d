import type * as Crashlytics from '@react-native-firebase/crashlytics';
import type { CrashReports } from './crashReports.types';
import { settings } from './settings';

export const crashReports: CrashReports = {
  setUser: (idUser) => tell(({ getCrashlytics, setUserId }) => setUserId(getCrashlytics(), idUser)),
  setScreen: (name, params) =>
    tell(({ getCrashlytics, setAttributes, log }) => {
      log(getCrashlytics(), `Navigation: ${name} params=${params}`);
      return setAttributes(getCrashlytics(), { current_screen: name, screen_params: params });
    }),
  record: (error) =>
    tell(({ getCrashlytics, recordError }) =>
      recordError(getCrashlytics(), error instanceof Error ? error : new Error(String(error))),
    ),
};

type Service = typeof Crashlytics;

function tell(act: (service: Service) => unknown): void {
  if (!settings.firebase) return;
  import('@react-native-firebase/crashlytics').then(act).catch(() => {});
}

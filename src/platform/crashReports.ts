import type { CrashReports } from './crashReports.types';
import { record } from './standIn';

export const crashReports: CrashReports = {
  setUser: (idUser) => record('crashReports', { user: idUser }),
  setScreen: (name, params) => record('crashReports', { screen: name, params }),
  record(error) {
    record('crashReports', { error: String(error) });
    console.error(error);
  },
};

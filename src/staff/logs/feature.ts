import { bottomSheet, feature, screen } from '../../shared/open/feature';
import type { LogLine } from './line';

declare global {
  interface Screens {
    Logs: undefined;
    Panel: undefined;
    Stats: undefined;
    LogsOther: {
      /** Which of the logs. */
      type: string;
      title: string;
      /** Of the archived ones: its day, or "current". */
      logName?: string;
    };
  }
  interface Sheets {
    modalOptionsLogs: { line: LogLine };
    modalLogsArchives: { oldLogs: readonly string[] };
  }
}

const look = { flat: true, staff: true } as const;

/** What happens on the service, line by line and in figures. */
export default feature({
  screens: {
    Logs: screen(() => import('./Logs'), { ...look, title: 'Journaux' }),
    Panel: screen(() => import('./Panel'), { header: false, staff: true }),
    Stats: screen(() => import('./Stats'), { ...look, title: 'Statistiques' }),
    LogsOther: screen(() => import('./LogsOther'), look),
  },
  sheets: {
    modalOptionsLogs: bottomSheet(() => import('./sheets/Options')),
    modalLogsArchives: bottomSheet(() => import('./sheets/Archives'), {
      dismissOnTouchBack: false,
    }),
  },
});

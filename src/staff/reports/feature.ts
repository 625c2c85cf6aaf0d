/*
 * Registers the list of reports, the history of one member and the sheets that act on a report.
 * The types above tie each name to what its opener must pass, and the modules are imported when
 * needed.
 */
import type { LocalFile } from '../../platform/files';
import { bottomSheet, feature, screen } from '../../shared/open/feature';
import type { Report } from './records';

declare global {
  interface Screens {
    Reports: undefined;
    /**
     * The reported member, not the one who reported.
     */
    ReportsHistory: { idUser: string };
  }
  interface Sheets {
    modalOptionsReport: { report: Report };
    modalTreatReport: {
      report: Report;
      /** Takes one of its card, to go with a warning. */
      picture: () => Promise<LocalFile | null> | null;
      /**
       * Handed down from the list through the card, so that the list can drop the case and load
       * again.
       */
      onTreated: () => void;
    };
    /**
     * Apart from `modalOptionsReport`, as it is opened from the history and not from a card.
     */
    modalOptionsReportHistory: { report: Report };
  }
}

const look = { flat: true, staff: true } as const;

/** What members tell the team about each other. */
export default feature({
  screens: {
    Reports: screen(() => import('./Reports'), { ...look, title: 'Signalements' }),
    ReportsHistory: screen(() => import('./ReportsHistory'), {
      ...look,
      title: 'Historique administratif',
    }),
  },
  sheets: {
    modalOptionsReport: bottomSheet(() => import('./sheets/Options')),
    modalTreatReport: bottomSheet(() => import('./sheets/Treat')),
    modalOptionsReportHistory: bottomSheet(() => import('./sheets/HistoryOptions')),
  },
});

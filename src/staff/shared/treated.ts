import type { Fields } from '../../shared/net/requests';

/** A report, as the service is told of it before something is done. */
export interface ReportKey {
  idReport: string;
  typeContent: string;
  idContent: string;
}

/** Whether it still waits: a colleague may have treated it since. */
export const stillWaits = (report: ReportKey, action: Fields) => ({
  path: '/app/admin/utils/reports.php',
  fields: { treatReport: 1, ...report, ...action },
});

/** Tells the service what was done about a report, which waits until then. */
export const treated = (idReport: string, typeAction: string) => ({
  path: '/app/admin/utils/reports.php',
  fields: { updateReport: 1, idReport, typeAction },
  unread: true,
});

import { postForm } from '../../shared/net/requests';
import { session } from '../../shared/net/session';
import { id, list, record, text } from '../../shared/net/shapes';
import type { Step } from './steps';
import { decidedByOthers } from './steps';

const path = '/app/admin/utils/reports.php';

/** Tells the service what was done about a report, which waits until then. */
export const treated = (idReport: string, typeAction: string) => ({
  path,
  fields: { updateReport: 1, idReport, typeAction },
  unread: true,
});

const Queue = record({ dataReports: record({ treated: list(record({ id, treatedBy: text })) }) });

/** Whether a colleague has treated a report since. It only looks: the service keeps what it is told. */
export const notByOthers =
  (idReport: string): Step =>
  async (signal) => {
    const reply = await postForm({
      path,
      fields: { loadMainPage: 1 },
      bare: true,
      shape: Queue,
      signal,
    });
    if (reply.outcome !== 'done') return reply;
    const by = reply.data.dataReports.treated.find((report) => report.id === idReport)?.treatedBy;
    return by && by !== session.pseudoUserSession
      ? { outcome: 'refused', code: decidedByOthers, error: `Déjà traité par ${by}`, body: null }
      : { outcome: 'done', data: null };
  };

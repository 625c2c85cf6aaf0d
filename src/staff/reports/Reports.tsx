/*
 * Shows the reports in two sections, open and treated, both read from within `dataReports`. `More`
 * reads what else the answer holds: the pinned accounts and the totals of the sections. Each row
 * becomes a ReportCard, whose callbacks lead back to the list.
 */
import { id, list, number, record, text } from '../../shared/net/shapes';
import { StaffList } from '../shared/StaffList';
import { Report } from './records';
import { ReportCard } from './ReportCard';

const path = '/app/admin/utils/reports.php';
/**
 * The totals come from the service, as counting the rows would fall short for the treated ones.
 */
const More = record({
  dataUsersPinned: list(record({ id, tag: text })),
  /** Of the treated ones only the latest may be there. */
  dataReports: record({ untreatedCount: number, treatedCount: number }),
});

/** What members have reported, and what has become of it. */
export default function Reports() {
  // A pin belongs to the reported account, so all its reports show it. Without a match `find`
  // gives undefined, and the card shows none.
  return (
    <StaffList
      path={path}
      fields={{ loadMainPage: 1 }}
      within="dataReports"
      rows={[
        { title: 'NON TRAITÉS', rows: 'untreated' },
        { title: 'TRAITÉS', rows: 'treated' },
      ]}
      counted={({ dataReports: all }) => [all.untreatedCount, all.treatedCount]}
      isFresh
      row={Report}
      more={More}
      empty="Plus rien à traiter. Bon travail !"
    >
      {(report, decide, { settle, refresh, more }) => (
        <ReportCard
          report={report}
          pin={more.dataUsersPinned.find((pinned) => pinned.id === report.idUserReported)?.tag}
          onTreated={() => {
            // The sheet does the treating and not `decide`, so the list has to be told here that
            // the case is settled.
            settle();
            // It stands among the treated ones now.
            refresh();
          }}
          onDelete={() =>
            decide({
              path,
              fields: { deleteReport: 1, id: report.id },
              done: 'Signalement supprimé',
            })
          }
        />
      )}
    </StaffList>
  );
}

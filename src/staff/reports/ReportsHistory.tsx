/*
 * Shows the history of one member in two lists: what staff have decided, and what others have
 * reported. Both pass through the same `Row`, which finds out from the content which of the two a
 * row is and keeps it under `report` or `happened`. The rendering follows that: a report opens its
 * options when pressed, a happening is put into a sentence from `events`. The head gives the
 * member and the totals, which come with the same answer.
 */
import type { Shape } from '../../shared/net/shapes';
import { id, number, record, text, textOrNull, there } from '../../shared/net/shapes';
import type { ScreenProps } from '../../shared/open/names';
import { openSheet } from '../../shared/open/openSheet';
import { Text } from '../../shared/ui/Text';
import { TouchHighlight } from '../../shared/ui/Touchable';
import { FactText } from '../shared/CaseRow';
import { Entry } from '../shared/Entry';
import { Media } from '../shared/Media';
import { StaffList } from '../shared/StaffList';
import { Who } from '../shared/Who';
import { events } from './events';
import { Report } from './records';
import { Said } from './ReportCard';

/**
 * What `message` and `params1` mean depends on `type`; the sentences in `events` know which is
 * which.
 */
const Happened = record({
  id,
  type: text,
  pseudoUser: text,
  message: text,
  params1: textOrNull,
  picture: textOrNull,
  date: text,
});
const Member = record({
  profile_img: text,
  nom: text,
  pseudo: text,
  totalReports: number,
  treated: number,
});

/** What staff have decided stands in one list, what members have reported in the other. */
const Row: Shape<{
  /**
   * Repeated at the top so that both kinds of row have their id in the same place. A row carries
   * either `report` or `happened`, not both.
   */
  id: string;
  report?: Report;
  /**
   * Takes the value type out of the shape, so the two can't drift apart.
   */
  happened?: typeof Happened extends Shape<infer Value> ? Value : never;
}> = (value) => {
  // Reports are tried first. `report_type` must be filled as well: without it the row is read as a
  // happening instead.
  const report = Report(value);
  if (report?.report_type) return { id: report.id, report };
  // A type that `events` doesn't list gives no row, even if all its fields are right. Event relies
  // on this, so a new kind of happening has to be added to `events` before it can be shown.
  const happened = Happened(value);
  return happened && events[happened.type] && { id: happened.id, happened };
};

/** All that staff have had to do with one member. */
export default function ReportsHistory({ route }: ScreenProps<'ReportsHistory'>) {
  // Who treated a report is only told if a name is there, as a treated one may have an empty
  // `treatedBy`. The reason is always shown.
  return (
    <StaffList
      path="/app/admin/utils/reports.php"
      fields={{ loadHistory: 1, idUser: route.params.idUser }}
      rows={[
        { title: 'General', rows: 'dataHistory' },
        { title: 'Signalements', rows: 'dataReports' },
      ]}
      row={Row}
      empty="Rien à signaler"
      more={record({ dataUser: there(Member) })}
      head={({ dataUser }) => (
        <Who picture={dataUser.profile_img} name={dataUser.nom} pseudo={dataUser.pseudo}>
          <Text size="username">
            <FactText text="" strong={dataUser.totalReports} tone="orange" />
            {' signalements au total dont '}
            <FactText text="" strong={dataUser.treated} tone="danger" />
            {' sanctionnés (initié le 11/08/21)'}
          </Text>
        </Who>
      )}
    >
      {({ report, happened }) =>
        report ? (
          <TouchHighlight
            // A report about the member leads nowhere else.
            disabled={report.report_type === 'profile'}
            onPress={() => openSheet('modalOptionsReportHistory', { report })}
          >
            <Entry>
              <FactText text={report.date} />
              {report.treated && report.treatedBy !== '' && (
                <FactText text="Traité par " strong={report.treatedBy} tone="green" />
              )}
              <Said report={report} />
              <FactText text="Raison : " strong={report.reportMsg} tone="orange" />
            </Entry>
          </TouchHighlight>
        ) : (
          <Entry>{happened && <Event {...happened} />}</Entry>
        )
      }
    </StaffList>
  );
}

/**
 * Takes out what isn't part of the sentence; `told` keeps the names and the message.
 */
function Event({ type, picture, date, ...told }: NonNullable<ReturnType<typeof Happened>>) {
  // The `!` holds because `Row` has let through only types found in `events`. For a "ban" of
  // nathan with `params1` "zoe" and `message` "spam" it reads "nathan a été banni définitivement
  // par zoe pour spam", in the danger tone.
  const [tone, sentence] = events[type]!;
  return (
    <>
      <FactText text="" strong={sentence(told)} tone={tone} />
      <FactText text={date} />
      {picture && (
        <Media folder="admin/averts_pictures/" file={picture} label="Image de l'avertissement" />
      )}
    </>
  );
}

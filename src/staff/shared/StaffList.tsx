import type { ReactElement, ReactNode } from 'react';
import { useLoaded } from '../../shared/ask/useLoaded';
import { PagedList } from '../../shared/lists/PagedList';
import type { Fields } from '../../shared/net/requests';
import type { Shape } from '../../shared/net/shapes';
import { list, record, there, twofold } from '../../shared/net/shapes';
import type { Decision } from './useDecisions';
import { useDecisions } from './useDecisions';

interface StaffListProps<Row, More> {
  path: string;
  fields?: Fields;
  /** Loads it anew when it changes: a filter, another member. */
  filter?: string | number;
  /** What the reply calls its list. */
  rows: string;
  row: Shape<Row>;
  keyOf?: (row: Row) => string;
  /** Whose case a row is: one decision settles all rows of that member. By default each stands alone. */
  caseOf?: (row: Row) => string;
  empty: string;
  /** What else the reply tells, and where it stands above the rows. */
  more?: Shape<More>;
  head?: (more: More) => ReactNode;
  children: (row: Row, decide: (decision: Decision) => void) => ReactElement;
}

const idOf = (row: unknown) => String((row as { id: unknown }).id);
const nothing = () => null;

/**
 * What most screens of the staff are: a list that comes whole, and whose rows can be acted on. A
 * screen names its path, the shape of a row and how it looks (`CaseRow`), and what a button decides.
 */
export function StaffList<Row, More = null>({
  path,
  fields,
  filter,
  rows,
  row,
  keyOf = idOf,
  caseOf = keyOf,
  empty,
  more,
  head,
  children,
}: StaffListProps<Row, More>) {
  const { decide, isDecided, forget } = useDecisions();
  const whole = record({ [rows]: there(list(row)) });
  const loaded = useLoaded({
    of: filter,
    path,
    fields,
    bare: true,
    shape: twofold(whole, more ?? (nothing as unknown as Shape<More>)),
  });
  const [found, rest] = loaded.data ?? [];

  return (
    <PagedList
      list={{
        ...loaded,
        rows: (found?.[rows] ?? []).filter((each) => !isDecided(caseOf(each))),
        loadingMore: false,
        atEnd: true,
        more() {},
        refresh() {
          forget();
          loaded.refresh();
        },
      }}
      keyOf={keyOf}
      empty={{ icon: 'check-circle-outline', sticker: '☕', title: empty }}
      header={rest !== undefined && head ? <>{head(rest)}</> : null}
    >
      {(each) => children(each, (decision) => decide(caseOf(each), decision))}
    </PagedList>
  );
}

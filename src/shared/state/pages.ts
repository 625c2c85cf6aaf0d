/** What a list that grows page by page shows, and how each answer changes it. */
export interface Pages<Row> {
  rows: Row[];
  /** Before the first page has come, whether it loads or has failed. */
  status: 'loading' | 'failed' | 'ready';
  /** Why there are none, where the service has said so. */
  error?: string;
  refreshing: boolean;
  loadingMore: boolean;
  /** The next page was asked for and couldn't be had. */
  isNextLost: boolean;
  atEnd: boolean;
  /** How many rows the service has been asked for. */
  offset: number;
  /** Made while a first page is under way, or unanswered as it was asked for: it may not know of them. */
  changes: readonly Change<Row>[];
}

export type Change<Row> = (rows: Row[]) => Row[];

export const noPages = {
  rows: [],
  status: 'loading',
  refreshing: false,
  loadingMore: false,
  isNextLost: false,
  atEnd: false,
  offset: 0,
  changes: [],
} satisfies Pages<never>;

const nameless = new WeakMap<object, string>();
let namelessSeen = 0;

/** What tells a row from the others: its id. Members who stay nameless may share one, and are no doubles. */
export function rowKey(row: unknown): string {
  const { id, isHidden } = row as { id: unknown; isHidden?: boolean };
  if (!isHidden) return String(id);
  const key = nameless.get(row as object) ?? `nameless-${(namelessSeen += 1)}`;
  nameless.set(row as object, key);
  return key;
}

export function asking<Row>(
  pages: Pages<Row>,
  first: boolean,
  changes: readonly Change<Row>[] = [],
): Pages<Row> {
  if (!first) return { ...pages, loadingMore: true, isNextLost: false };
  return pages.status === 'ready'
    ? { ...pages, refreshing: true, loadingMore: false, isNextLost: false, changes }
    : { ...pages, status: 'loading', changes };
}

export function arrived<Row>(
  pages: Pages<Row>,
  first: boolean,
  page: Row[],
  step: number,
  keyOf: (row: Row) => string,
): Pages<Row> {
  const shown = new Set(first ? [] : pages.rows.map(keyOf));
  const fresh = page.filter((row) => {
    const key = keyOf(row);
    return !shown.has(key) && shown.add(key);
  });
  // The same rows as before tell the list that nobody has to ask again yet.
  const grown = fresh.length ? [...pages.rows, ...fresh] : pages.rows;
  return {
    rows: first ? pages.changes.reduce((rows, change) => change(rows), fresh) : grown,
    status: 'ready',
    refreshing: false,
    loadingMore: false,
    isNextLost: false,
    atEnd: fresh.length === 0,
    offset: first ? step : pages.offset + step,
    changes: [],
  };
}

/** What was loaded stays; a page that failed may be asked for again. */
export function failed<Row>(pages: Pages<Row>, error = ''): Pages<Row> {
  return {
    ...pages,
    // Whoever has read to the end meanwhile still waits for the next page: a list asks again for other rows.
    rows: pages.refreshing ? [...pages.rows] : pages.rows,
    error,
    status: pages.status === 'ready' ? 'ready' : 'failed',
    refreshing: false,
    loadingMore: false,
    isNextLost: pages.loadingMore,
  };
}

/** None of the rows that were there is left: another filter, another search. */
export function beginsAnew<Row>(
  before: readonly Row[],
  rows: readonly Row[],
  keyOf: (row: Row) => string,
): boolean {
  if (rows === before || before.length === 0) return false;
  const known = new Set(before.map(keyOf));
  return !rows.some((row) => known.has(keyOf(row)));
}

/**
 * Lists that come whole may hold two rows of one key, as two notes about one member: phones would draw the
 * second in place of the first. Each gets a key of its own.
 */
export function ownKeys<Row>(
  rows: readonly Row[],
  keyOf: (row: Row) => string,
): (row: Row) => string {
  const times = new Map<string, number>();
  const doubles = new Map<Row, string>();
  for (const row of rows) {
    const key = keyOf(row);
    const before = times.get(key) ?? 0;
    times.set(key, before + 1);
    if (before) doubles.set(row, `${key}+${before}`);
  }
  return doubles.size ? (row) => doubles.get(row) ?? keyOf(row) : keyOf;
}

/** A first page is still to come. */
export const isUnderWay = (pages: Pick<Pages<unknown>, 'refreshing' | 'status'>): boolean =>
  pages.refreshing || pages.status === 'loading';

/** One added, removed, replaced: also among the rows that are still to come. */
export function withChange<Row>(pages: Pages<Row>, change: Change<Row>): Pages<Row> {
  return {
    ...pages,
    rows: change(pages.rows),
    changes: isUnderWay(pages) ? [...pages.changes, change] : pages.changes,
  };
}

export function without<Row>(pages: Pages<Row>, leaves: (row: Row) => boolean): Pages<Row> {
  return withChange(pages, (rows) => rows.filter((row) => !leaves(row)));
}

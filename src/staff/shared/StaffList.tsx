import type { ReactElement, ReactNode } from 'react';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLoaded } from '../../shared/ask/useLoaded';
import { PagedList } from '../../shared/lists/PagedList';
import { wholeList } from '../../shared/lists/wholeList';
import type { Fields } from '../../shared/net/requests';
import { postForm } from '../../shared/net/requests';
import type { Shape } from '../../shared/net/shapes';
import { changed, list, record, twofold } from '../../shared/net/shapes';
import { useReturn } from '../../shared/open/useInFront';
import { PageTabs } from '../../shared/ui/PageTabs';
import { Pager } from '../../shared/ui/Pager';
import { DoneBar } from './DoneBar';
import type { Step } from './steps';
import { decidedByOthers } from './steps';
import type { Decision } from './useDecisions';
import { useDecisions } from './useDecisions';

/** One of several lists of a reply. */
interface Tab<Row> {
  title: string;
  /** What the reply calls it. */
  rows: string;
  /** Where it is a part of that list. */
  only?: (row: Row) => boolean;
}

interface StaffListProps<Row, More> {
  path: string;
  fields?: Fields;
  /** Its `statusCode` tells whether one may see it. Elsewhere there is none, or none that says anything. */
  coded?: boolean;
  /** Loads it anew when it changes: a filter, what is searched for, another member. */
  filter?: string | number;
  /** What the reply calls its list, or its lists: each has a tab of its own then. */
  rows: string | readonly Tab<Row>[];
  /** The part of the reply that holds them, where they don't stand in it side by side. */
  within?: string;
  /** The titles of the tabs tell how many rows there are: those here, or as the reply counts them. */
  counted?: boolean | ((more: More) => readonly number[]);
  row: Shape<Row>;
  /** How the reply holds them, where that isn't one after the other. */
  all?: Shape<Row[]>;
  keyOf?: (row: Row) => string;
  /** Whose case a row is: one decision settles all rows of that member. By default each stands alone. */
  caseOf?: (row: Row) => string;
  empty: string;
  /** What else the reply tells, and where it stands above the rows. */
  more?: Shape<More>;
  head?: (more: More, refresh: () => void) => ReactNode;
  onLoaded?: (more: More) => void;
  /** One of its cases has been decided. */
  onSettled?: () => void;
  /** It is loaded anew whenever staff come back to it. */
  isFresh?: boolean;
  children: (
    row: Row,
    decide: (decision: Decision) => void,
    list: Around<Row, More>,
  ) => ReactElement;
}

interface Around<Row, More> {
  /** The row before. */
  above: Row | undefined;
  /** Its case has been decided elsewhere: in a sheet. */
  settle: () => void;
  /** Asks whether its case still waits: somebody else may have decided since the list was loaded. */
  waits: Step;
  refresh: () => void;
  more: More;
}

const idOf = (row: unknown) => String((row as { id: unknown }).id);
const nothing = () => null;
const taken = "Quelqu'un d'autre de l'équipe a déjà décidé";

/**
 * What most screens of the staff are: lists that come whole, and whose rows can be acted on. A
 * screen names its path, the shape of a row and how it looks (`CaseRow`), and what a button decides.
 */
export function StaffList<Row, More = null>({
  path,
  fields,
  coded = false,
  filter,
  rows,
  within,
  counted,
  row,
  all = list(row),
  keyOf = idOf,
  caseOf = keyOf,
  empty,
  more,
  head,
  onLoaded,
  onSettled,
  isFresh = false,
  children,
}: StaffListProps<Row, More>) {
  const { decide, isDecided, settle, forget } = useDecisions(onSettled);
  const [tab, setTab] = useState(0);
  const tabs: readonly Tab<Row>[] = typeof rows === 'string' ? [{ title: '', rows }] : rows;
  const lined = record(Object.fromEntries(tabs.map((each) => [each.rows, all])));
  const whole: Shape<Record<string, Row[]>> = within
    ? changed(record({ [within]: lined }), (reply) => reply[within]!)
    : lined;
  const page = { path, fields, bare: !coded };
  const loaded = useLoaded<[Record<string, Row[]>, More]>({
    ...page,
    of: filter,
    shape: twofold(whole, more ?? (nothing as unknown as Shape<More>)),
    onLoaded([, now], askedAt) {
      // What has been decided stays away until then.
      forget(askedAt);
      onLoaded?.(now);
    },
  });
  const [found, rest] = loaded.data ?? [];
  const stillWaits =
    (wanted: string): Step =>
    async (signal) => {
      const reply = await postForm({ ...page, shape: whole, signal });
      const waits = (each: Row) => caseOf(each) === wanted;
      return reply.outcome !== 'done' || Object.values(reply.data).flat().some(waits)
        ? reply
        : { outcome: 'refused', code: decidedByOthers, error: taken, body: null };
    };

  /** Only who asks for it sees that it is on its way once more. */
  const [isPulled, setPulled] = useState(false);
  function reload(byHand: boolean) {
    setPulled(byHand);
    (byHand ? loaded.refresh : loaded.renew)();
  }
  useReturn(() => isFresh && reload(false));

  const lists = tabs.map(({ rows: name, only = () => true }) =>
    (found?.[name] ?? []).filter((each) => only(each) && !isDecided(caseOf(each))),
  );
  const pages = lists.map((shown, place) => (
    <PagedList
      everybody
      key={place}
      list={wholeList(shown, {
        ...loaded,
        refreshing: loaded.refreshing && isPulled,
        refresh: () => reload(true),
      })}
      keyOf={keyOf}
      empty={{ icon: 'check-circle-outline', sticker: '☕', title: empty }}
      header={rest !== undefined && head ? <>{head(rest, loaded.refresh)}</> : null}
    >
      {(each, index) =>
        children(each, (decision) => decide(caseOf(each), decision), {
          above: shown[index - 1],
          settle: () => settle(caseOf(each)),
          waits: stillWaits(caseOf(each)),
          refresh: loaded.refresh,
          more: rest!,
        })
      }
    </PagedList>
  ));
  if (pages.length === 1) {
    return (
      <View style={styles.page}>
        {pages}
        <DoneBar />
      </View>
    );
  }

  const titles = tabs.map(({ title, rows: name }, place) => {
    if (!counted || !found) return { title };
    const { length } = lists[place]!;
    const settled = found[name]!.length - length;
    const count = counted === true ? length : counted(rest!)[place]! - settled;
    return { title: `${title} (${count})` };
  });
  return (
    <View style={styles.page}>
      <PageTabs tabs={titles} page={tab} onChange={setTab} />
      <Pager page={tab} onChange={setTab}>
        {pages}
      </Pager>
      <DoneBar />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

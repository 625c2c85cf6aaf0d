/**
 * The steps of a list that the store loads page by page. `fields` says which fields of the slice
 * stand for what; a slice names only those it has.
 */
interface Fields<State> {
  rows: keyof State;
  loading: keyof State;
  loadingMore: keyof State;
  atEnd: keyof State;
  refreshing?: keyof State;
  loaded?: keyof State;
  failed?: keyof State;
}

/** `limitNB` is 0 for a first page. */
export interface PageAsked {
  limitNB: number;
  refreshing?: boolean;
}

export function pagedList<State extends object, Row>(
  fields: Fields<State>,
  keyOf: (row: Row) => string,
) {
  const set = (state: State, values: Partial<Record<keyof Fields<State>, unknown>>): State => ({
    ...state,
    ...Object.fromEntries(
      Object.entries(values).flatMap(([name, value]) => {
        const field = fields[name as keyof Fields<State>];
        return field ? [[field, value]] : [];
      }),
    ),
  });
  const atRest = { loading: false, loadingMore: false, refreshing: false };

  return {
    asked(state: State, { limitNB, refreshing = false }: PageAsked): State {
      const first = limitNB === 0;
      const pulled = refreshing && fields.refreshing !== undefined;
      return set(state, {
        loading: first && !pulled,
        loadingMore: !first,
        refreshing,
        failed: false,
        ...(first && { atEnd: false }),
      });
    },

    /** An empty page marks the end and leaves the rows. */
    arrived(state: State, limitNB: number, page: Row[]): State {
      const arrived = set(state, { ...atRest, loaded: true, atEnd: page.length === 0 });
      if (page.length === 0) return arrived;
      const shown = limitNB === 0 ? [] : (state[fields.rows] as Row[]);
      const keys = new Set(shown.map(keyOf));
      const fresh = page.filter((row) => !keys.has(keyOf(row)) && keys.add(keyOf(row)));
      return set(arrived, { rows: [...shown, ...fresh] });
    },

    /** What was loaded stays on screen. */
    failed(state: State): State {
      return set(state, { ...atRest, failed: true });
    },
  };
}

/**
 * A slice of the store, written as tables: most actions put their `value` into one field
 * (`setters`), the others say how the state changes (`cases`). A state is never changed in place.
 */
export function defineSlice<
  State extends object,
  const Setters extends Record<string, keyof State>,
  Cases extends Record<string, Case<State>>,
>(initial: () => State, setters: Setters, cases: Cases): Slice<State, Setters, Cases> {
  return {
    reduce(state = initial(), action) {
      if (action.type === 'RESET_ALL_STATE') return initial();
      const change = Object.hasOwn(cases, action.type) ? cases[action.type] : undefined;
      if (change) return change(state, action);
      const field = Object.hasOwn(setters, action.type) ? setters[action.type] : undefined;
      if (field === undefined) return state;
      return { ...state, [field]: (action as { value?: unknown }).value };
    },
  };
}

// Every case names its own payload; the table only knows that there is one.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
type Case<State> = (state: State, action: any) => State;

interface Slice<State, Setters, Cases> {
  reduce(state: State | undefined, action: { type: string }): State;
  /** Types only: what the slice answers to. */
  readonly setters?: Setters;
  readonly cases?: Cases;
}

type SetterActions<State, Setters> = {
  [Type in keyof Setters]: { type: Type; value: State[Setters[Type] & keyof State] };
}[keyof Setters];

type CaseActions<Cases> = {
  [Type in keyof Cases]: Cases[Type] extends (state: never) => unknown
    ? { type: Type }
    : Cases[Type] extends (state: never, action: infer Payload) => unknown
      ? { type: Type } & Payload
      : never;
}[keyof Cases];

export type ActionsOf<S> =
  S extends Slice<infer State, infer Setters, infer Cases>
    ? SetterActions<State, Setters> | CaseActions<Cases>
    : never;

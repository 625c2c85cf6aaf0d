import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Moment } from '../basics/freshness';
import { thisMoment } from '../basics/freshness';
import type { Form } from '../net/requests';
import { errorOf, postForm } from '../net/requests';
import { showToast } from '../ui/Toast';
import { Main } from '../words/common';
import { useTexts } from '../words/texts';
import { lostAt, useNextLine } from './useNextLine';

export interface Source<Data> extends Form<Data> {
  /** When this changes, it is asked for anew: another member, another filter. null: not yet. */
  of?: string | number | null;
  /** What else follows from it. Of what has happened since it was asked for, it knows nothing. */
  onLoaded?: (data: Data, askedAt: Moment) => void;
  /** For a refusal with a meaning of its own. */
  onRefused?: (error: string, code: number) => void;
}

/** `Loaded` draws it. */
export interface LoadedState<Data> {
  data: Data | null;
  status: 'loading' | 'failed' | 'ready';
  /** Why there is nothing, where the service has said so. */
  error: string;
  /** It is on its way once more, while what was there stays. */
  refreshing: boolean;
  refresh: () => void;
  /** The same, unasked: nobody is told when it fails. */
  renew: () => void;
  change: (change: (now: Data) => Data) => void;
}

interface State<Data> extends Omit<LoadedState<Data>, 'refresh' | 'renew' | 'change'> {
  /** Made while it is on its way: what comes may not know of them. */
  changes: readonly ((now: Data) => Data)[];
}
const nothing = {
  data: null,
  status: 'loading',
  error: '',
  refreshing: false,
  changes: [],
} as const;

/** What a screen, a sheet or a part of them opens with. Answers that nobody waits for are dropped. */
export function useLoaded<Data>(source: Source<Data>): LoadedState<Data> {
  const { of } = source;
  const [state, setState] = useState<State<Data>>(nothing);
  const [started, setStarted] = useState(of);
  const { errorOccured } = useTexts(Main);
  const latest = useRef(0);
  const [lost, setLost] = useState<Moment | null>(null);

  if (started !== of) {
    setStarted(of);
    setState(nothing);
  }

  /** Asks for it, and tells what its answer changes. */
  async function load(isQuiet = false): Promise<(now: State<Data>) => State<Data>> {
    const ticket = (latest.current += 1);
    const askedAt = thisMoment();
    const reply = await postForm(source);
    if (ticket !== latest.current) return (now) => now;
    setLost(lostAt(reply, askedAt));
    if (reply.outcome === 'done') {
      const { data } = reply;
      source.onLoaded?.(data, askedAt);
      return ({ changes }) => ({
        ...nothing,
        data: changes.reduce((now, change) => change(now), data),
        status: 'ready',
      });
    }
    const error = errorOf(reply);
    if (reply.outcome === 'refused' && source.onRefused) source.onRefused(error, reply.code);
    else if (state.data && !isQuiet) showToast(error || errorOccured);
    return (now) => ({ ...now, status: now.data ? 'ready' : 'failed', error, refreshing: false });
  }

  const start = useEffectEvent(load);
  useEffect(() => {
    if (of !== null) void start().then(setState);
    return () => {
      latest.current += 1;
    };
  }, [of]);

  function ask(isQuiet?: boolean) {
    setState((now) => (now.data ? { ...now, refreshing: true, changes: [] } : nothing));
    void load(isQuiet).then(setState);
  }
  // Whoever goes on without it sees no change until it is there.
  useNextLine(state.status === 'failed' ? lost : null, () => {
    setLost(null);
    void load(true).then(setState);
  });

  const { changes: _, ...shown } = state;
  return {
    ...shown,
    refresh: () => ask(),
    renew: () => ask(true),
    change: (change) =>
      setState((now) => ({
        ...now,
        data: now.data === null ? null : change(now.data),
        changes: now.refreshing || now.status === 'loading' ? [...now.changes, change] : [],
      })),
  };
}

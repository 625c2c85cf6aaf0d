import type { ReactElement, ReactNode } from 'react';
import { Failed } from '../ui/Failed';
import { Spinner } from '../ui/Spinner';
import type { LoadedState } from './useLoaded';

interface LoadedProps<Data> {
  of: Pick<LoadedState<Data>, 'data' | 'status' | 'error' | 'refresh'>;
  /** The shape of what is coming. */
  skeleton?: ReactElement;
  children: (data: Data) => ReactNode;
}

/** What `useLoaded` brings: first its shape, then itself, or why it can't be had and another try. */
export function Loaded<Data>({ of, skeleton, children }: LoadedProps<Data>) {
  if (of.data !== null) return children(of.data);
  return of.status === 'failed' ? (
    <Failed error={of.error} onRetry={of.refresh} />
  ) : (
    (skeleton ?? <Spinner size={44} />)
  );
}

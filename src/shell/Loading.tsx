import { useEffect } from 'react';
import { enter } from './enter';
import { Opening } from './Opening';

/** Stands until the app knows where to open. */
export function Loading() {
  useEffect(() => void enter(), []);
  return <Opening />;
}

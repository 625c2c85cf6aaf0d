import type { ReactNode } from 'react';

/** Phones do this themselves. */
export const Reach = (_: { slop: unknown }): ReactNode => null;

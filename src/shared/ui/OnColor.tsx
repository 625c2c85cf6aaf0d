import type { ReactNode } from 'react';
import { ColorsContext, getThemeColor } from './theme';

/** For a page with one ground in all themes: white words, whatever the member's own. */
export function OnColor({ children }: { children: ReactNode }) {
  return <ColorsContext value={colors}>{children}</ColorsContext>;
}

/** For white cards on such a page: dark words. */
export function OnPaper({ children }: { children: ReactNode }) {
  return <ColorsContext value={getThemeColor('white')}>{children}</ColorsContext>;
}

const colors = {
  ...getThemeColor('black'),
  quiet: 'rgba(255,255,255,.85)',
  // Purple wouldn't stand out from every ground.
  backgroundColorBtn: 'white',
  colorTextBtn: 'rgb(92,21,142)',
  backgroundColorContentLoading: 'rgba(255,255,255,.18)',
};

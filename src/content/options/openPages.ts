import { StackActions } from '@react-navigation/native';
import { navigationRef } from '../../shared/open/navigation';
import { contentOutdated } from '../../shared/state/signals';
import { kindOnPage } from '../contentPage';
import type { WithOptions } from './openOptions';

/** There is nothing left to see on the page of this content, wherever it lies in the stack. */
export function leavePageOf(content: WithOptions): void {
  const target = navigationRef.getRootState()?.key;
  for (const { key: source } of pagesOf(content)) {
    navigationRef.dispatch({ ...StackActions.pop(), source, target });
  }
}

/** The page shows more than the content itself: who answered, what followed. */
export function reloadPageOf(content: WithOptions): void {
  if (pagesOf(content).length === 0) return;
  contentOutdated.send(content.id);
}

function pagesOf({ typeContent, id }: WithOptions) {
  const routes = navigationRef.getRootState()?.routes ?? [];
  return routes.filter(({ name, params }) => {
    const shown = params as { type?: string; id?: string | number } | undefined;
    const isSame = kindOnPage(shown?.type ?? '') === typeContent && String(shown?.id) === id;
    return name === 'windowContent' && isSame;
  });
}

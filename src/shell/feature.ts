import type { TabName } from '../shared/state/tabNames';
import { feature, screen } from '../shared/open/feature';
import type { SheetName } from '../shared/open/names';

declare global {
  interface Screens {
    /** The five tabs; `screen` names the one to show. */
    TabsStack: { screen: TabName } | undefined;
    /** Every sheet: `openSheet` opens it. */
    Modal: { modalType: SheetName; params?: object };
    Test: undefined;
  }
}

export default feature({
  screens: { Test: screen(() => import('./MultilineTextInputTest'), { align: 'system' }) },
  behind: [() => import('./stay/Stay')],
});

import { dialog, feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    Veroz: undefined;
  }
  interface Sheets {
    modalRulesVeroz: undefined;
  }
}

export default feature({
  screens: { Veroz: screen(() => import('./Veroz'), { header: false, again: true }) },
  sheets: { modalRulesVeroz: dialog(() => import('./Rules')) },
});

import { bottomSheet, dialog, feature, screen } from '../../shared/open/feature';
import type { LineAsked } from '../shared/LineForm';

declare global {
  interface Screens {
    Servicing: undefined;
    SettingsAdmin: undefined;
  }
  interface Sheets {
    modalAdminServicing: LineAsked;
    modalAdminAvertServicing: {
      /** With its article. */
      what: string;
      to: boolean;
      onSend: () => void;
    };
    /** A cell of a table; null empties it. */
    modalConsole: {
      id: string;
      table: string;
      column: string;
      value?: string;
      onSend: (value: string | null) => void;
    };
  }
}

const look = { flat: true, staff: true } as const;

/** How the service itself is run. */
export default feature({
  screens: {
    Servicing: screen(() => import('./Servicing'), { ...look, title: 'Maintenance' }),
    SettingsAdmin: screen(() => import('./SettingsAdmin'), { ...look, title: 'Mes paramètres' }),
  },
  sheets: {
    modalAdminServicing: bottomSheet(() => import('../shared/LineSheet')),
    modalAdminAvertServicing: dialog(() => import('./Switching')),
    modalConsole: bottomSheet(() => import('./Console')),
  },
});

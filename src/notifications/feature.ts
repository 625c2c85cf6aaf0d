import type { DataNotification } from '../shared/state/notifications';
import { bottomSheet, dialog, feature, screen } from '../shared/open/feature';

declare global {
  interface Screens {
    Notifications: undefined;
    ModalAdmin: { message: string };
  }
  interface Sheets {
    modalDeleteNotifs: undefined;
    modalOptionsNotifs: { notification: DataNotification };
    modalVovNotif: { notification: DataNotification };
    modalTovreboostNotif: undefined;
  }
}

export default feature({
  // A tapped notification may be what has opened the app.
  atOnce: [() => import('./push/Pushes')],
  screens: {
    Notifications: screen(() => import('./Notifications'), { flat: true }),
    ModalAdmin: screen(() => import('./ModalAdmin'), { header: false, over: true, still: true }),
  },
  sheets: {
    modalDeleteNotifs: dialog(() => import('./sheets/DeleteAll')),
    modalOptionsNotifs: bottomSheet(() => import('./sheets/Options')),
    modalVovNotif: bottomSheet(() => import('./sheets/Vov')),
    modalTovreboostNotif: bottomSheet(() => import('./sheets/TovreBoost')),
  },
});

import { bottomSheet, dialog } from '../app/sheets/sheet';
import type { DataNotification } from '../app/store/notifications';

export interface NotificationsSheets {
  modalDeleteNotifs: undefined;
  modalOptionsNotifs: { item: DataNotification };
  modalVovNotif: { userVov: DataNotification };
  modalTovreboostNotif: undefined;
}

export const notificationsSheets = {
  modalDeleteNotifs: dialog(() => import('./sheets/DeleteAll')),
  modalOptionsNotifs: bottomSheet(() => import('./sheets/Options')),
  modalVovNotif: bottomSheet(() => import('./sheets/Vov')),
  modalTovreboostNotif: bottomSheet(() => import('./sheets/TovreBoost')),
};

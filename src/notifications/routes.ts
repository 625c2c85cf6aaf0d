/** The screens of this folder, and what they are opened with. */
export interface NotificationsRoutes {
  Notifications: undefined;
  ModalAdmin: undefined;
}

export const notificationsScreens = {
  Notifications: () => import('./Notifications'),
  ModalAdmin: () => import('./ModalAdmin'),
};
